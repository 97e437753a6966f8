import 'fake-indexeddb/auto'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { phone } from '../../../../../tests/played_phone'
import { clearOwnerData } from '../../../../app/clear_owner_data'
import { ApiFailure } from '../../../../common/api/api_failure'
import { knownFailures } from '../../../../common/api/known_failures'
import { PlatformConnection } from '../../../../common/host/platform_connection'
import { LocalDatabase } from '../../../../local_database/local_database'
import { cachedProducts } from '../../data/cached_catalogue'
import { CatalogueListRepository, type ProductList } from '../../data/catalogue_list_repository'
import { Product } from '../../data/product'
import { ProductListState } from './product_list_state'

const product = (id: number, name: string) => Object.assign(new Product(), { id, name })
const reply = (products: Product[] | undefined, deleted: number[] = []): ProductList => ({
  totalProducts: products?.length,
  totalProductsWithVariation: products?.length,
  totalStocks: undefined,
  totalBuyingPrice: '10',
  itemsWithBuyingPrice: '1',
  products,
  deletedProducts: deleted.map(id => ({ id })),
})

/** The requests to the back-end. Each test answers them itself. */
const questions: { updatedAfter?: string; answer(reply: ProductList): void; fail(error: Error): void }[] = []
const shown = ({ browser }: ProductListState) => browser.shown.value.map(({ name }) => name)

async function question(number: number) {
  await vi.waitFor(() => expect(questions.length).toBeGreaterThan(number))
  return questions[number]!
}

beforeEach(() => {
  phone.answers = {}
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2024, 0, 5, 10, 0, 0) })
  vi.spyOn(CatalogueListRepository.prototype, 'getProducts').mockImplementation(
    updatedAfter =>
      new Promise((answer, fail) => {
        questions.push({ updatedAfter, answer, fail })
      }),
  )
})

afterEach(async () => {
  questions.length = 0
  vi.useRealTimers()
  await clearOwnerData()
})

it('requests the whole catalogue once, then only the changes since the last request', async () => {
  const first = new ProductListState({ isOpen: true })
  const whole = await question(0)
  expect(whole.updatedAfter).toBeUndefined()
  vi.setSystemTime(new Date(2024, 0, 5, 10, 0, 59))
  whole.answer(reply([product(1, 'Rice'), product(2, 'Oil')]))
  await vi.waitFor(() => expect(shown(first)).toEqual(['Rice', 'Oil']))
  first.dispose()

  const second = new ProductListState({ isOpen: true })
  const changes = await question(1)
  expect(shown(second)).toEqual(['Rice', 'Oil'])
  expect(changes.updatedAfter).toBe('2024-01-05 10:00:00')
  second.browser.search('i')
  changes.answer(reply([product(3, 'Milk')], [2]))
  await vi.waitFor(() => expect(shown(second)).toEqual(['Milk', 'Rice']))
  second.dispose()
})

it('ignores a late reply to an older request', async () => {
  const state = new ProductListState({ isOpen: true })
  const slow = await question(0)
  state.reload()
  const quick = await question(1)
  quick.answer(reply([product(1, 'new')]))
  await vi.waitFor(() => expect(shown(state)).toEqual(['new']))
  slow.answer(reply([product(1, 'old'), product(2, 'deleted since')]))
  await new Promise(resolve => setTimeout(resolve))
  expect(shown(state)).toEqual(['new'])
  state.dispose()
})

it.each([
  ['a list', () => new ProductListState({ isOpen: true })],
  ['a manual sync', () => void cachedProducts.fetch().catch(() => undefined)],
])('does not store the reply to %s after the data of the owner was cleared', async (_, ask) => {
  const list = ask()
  const { answer } = await question(0)
  await new PlatformConnection().clearData()
  answer(reply([product(1, "another shop's")]))
  await new Promise(resolve => setTimeout(resolve))
  expect(await LocalDatabase.records('inventoryListBox')).toEqual([])
  list?.dispose()
})

it.each([
  [knownFailures.noNetwork, 'offline'],
  ['Server Error!', 'failed'],
])('after the failure "%s", the list counts as %s and not as empty', async (message, progress) => {
  const state = new ProductListState({ isOpen: true })
  const { fail } = await question(0)
  fail(new ApiFailure(message))
  await vi.waitFor(() => expect(state.catalogue.progress.value).toBe(progress))
  expect(state.catalogue.value.value).toBeUndefined()
  state.dispose()
})
