import 'fake-indexeddb/auto'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { phone } from '../../../../tests/played_phone'
import { clearOwnerData } from '../../../app/clear_owner_data'
import { ApiFailure } from '../../../common/api/api_failure'
import { AppConfig } from '../../../common/api/configurations/app_config'
import { FlavorConfiguration } from '../../../common/api/configurations/flavor_configuration'
import { cachedCategories, cachedUnits } from './cached_catalogue'
import { CatalogueListRepository, type CategoryList } from './catalogue_list_repository'
import { Category } from './category'
import { Unit } from './product'

const category = (id: number, name: string) => Object.assign(new Category(), { id, name })
const namesIn = (cached?: { records: readonly Category[] }) => cached?.records.map(({ name }) => name)

beforeEach(() => {
  phone.answers = {}
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2024, 0, 5, 10, 0, 0) })
})
afterEach(async () => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  await clearOwnerData()
})

it('requests the whole category tree until one is stored, then shows it before its changes', async () => {
  const ask = vi.spyOn(CatalogueListRepository.prototype, 'getCategories')
  const shown: unknown[] = []
  const load = async (reply: CategoryList) => {
    ask.mockResolvedValueOnce(reply)
    shown.push(namesIn(await cachedCategories.load(cached => shown.push(namesIn(cached)))))
  }
  await expect(load({})).rejects.toThrow()
  await load({ categories: [] })
  await load({ categories: [category(1, 'Food'), category(2, 'Toys')] })
  await load({ categories: [category(1, 'Sweets')], deletedCategories: [{ id: 2 }] })
  expect(shown).toEqual([[], ['Food', 'Toys'], ['Food', 'Toys'], ['Sweets']])
  expect(ask.mock.calls).toEqual([[undefined], [undefined], [undefined], ['2024-01-05 10:00:00']])
  expect(namesIn(await cachedCategories.read())).toEqual(['Sweets'])
})

it('uses the back-end’s clock, and requests everything if the stored time is in the future', async () => {
  FlavorConfiguration.config = AppConfig.fromData('dev')
  phone.answers = { get_jwt: 'token' }
  const asked: (string | null)[] = []
  let reply = {}
  vi.stubGlobal('fetch', async (url: string) => {
    asked.push(new URL(url, 'http://shop').searchParams.get('updated_after'))
    // The reply takes 5 seconds, and the phone's clock is two hours ahead.
    vi.setSystemTime(Date.now() + 5000)
    return Response.json(reply, { headers: { date: new Date(Date.now() - 7_200_000).toUTCString() } })
  })
  const load = async (categories: object[]) => {
    reply = { categories }
    return namesIn(await cachedCategories.load(() => undefined))
  }
  await load([
    { id: 1, name: 'Food' },
    { id: 2, name: 'Toys' },
  ])
  await load([])
  vi.setSystemTime(new Date(2024, 0, 5, 7))
  expect(await load([{ id: 1, name: 'Food' }])).toEqual(['Food'])
  expect(asked).toEqual([null, '2024-01-05 08:00:00', null])
})

it('keeps the reply to the newest request when an older request is answered later', async () => {
  const answers: ((reply: CategoryList) => void)[] = []
  const ask = vi.spyOn(CatalogueListRepository.prototype, 'getCategories')
  ask.mockImplementation(() => new Promise(answer => answers.push(answer)))
  const pages = [cachedCategories.fetch(), cachedCategories.fetch()]
  answers[1]!({ categories: [category(1, 'new')] })
  await pages[1]
  answers[0]!({ categories: [category(1, 'old'), category(2, 'deleted since')] })
  await pages[0]
  expect(namesIn(await cachedCategories.read())).toEqual(['new'])
})

/**
 * Requests the complete list while a page loads the changes to the stored one. The test answers both requests,
 * in any order.
 */
async function fetchWhileLoading() {
  const answers: ((reply: CategoryList) => void)[] = []
  const ask = vi.spyOn(CatalogueListRepository.prototype, 'getCategories')
  ask.mockResolvedValueOnce({ categories: [category(1, 'broken'), category(2, 'gone')] })
  await cachedCategories.fetch()
  ask.mockImplementation(() => new Promise(answer => answers.push(answer)))
  const fetched = cachedCategories.fetch()
  const loaded = cachedCategories.load(() => undefined)
  await vi.waitFor(() => expect(answers).toHaveLength(2))
  return { answers, fetched, loaded }
}

it('adds changes to the complete list that another request stored in the meantime', async () => {
  const { answers, fetched, loaded } = await fetchWhileLoading()
  answers[0]!({ categories: [category(1, 'Food')] })
  await fetched
  answers[1]!({ categories: [category(3, 'Toys')] })
  expect(namesIn(await loaded)).toEqual(['Toys', 'Food'])
})

it('stores the complete list even if a page has stored newer changes before its reply came', async () => {
  const { answers, fetched, loaded } = await fetchWhileLoading()
  answers[1]!({ categories: [] })
  await loaded
  answers[0]!({ categories: [category(1, 'outdated'), category(3, 'Toys')] })
  await vi.waitFor(() => expect(answers).toHaveLength(3))
  answers[2]!({ categories: [category(1, 'Food')] })
  await fetched
  expect(namesIn(await cachedCategories.read())).toEqual(['Food', 'Toys'])
})

it('requests the units only until they are stored', async () => {
  const kilogram = Object.assign(new Unit(), { id: 1, nameBn: 'কেজি' })
  const ask = vi.spyOn(CatalogueListRepository.prototype, 'getUnits')
  ask.mockRejectedValueOnce(new ApiFailure('refused')).mockResolvedValue([kilogram])
  const load = () => cachedUnits.load(() => undefined)
  await expect(load()).rejects.toThrow('refused')
  expect((await load()).records).toEqual([kilogram])
  expect((await load()).records).toEqual([kilogram])
  expect(ask).toHaveBeenCalledTimes(2)
})
