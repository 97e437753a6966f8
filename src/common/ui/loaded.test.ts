import { beforeEach, expect, it, vi } from 'vitest'
import { told } from '../../../tests/told'
import { ApiFailure } from '../api/api_failure'
import { knownFailures } from '../api/known_failures'
import { network } from '../api/network'
import { Loaded } from './loaded'

const page = { isOpen: true }

beforeEach(() => {
  page.isOpen = true
  vi.spyOn(network, 'untilConnected').mockReturnValue(new Promise(() => {}))
})

it('drops an answer that a newer question or the end of the page has overtaken', async () => {
  const answers: ((answer: Promise<string>) => void)[] = []
  const loaded = new Loaded(page, () => new Promise<string>(resolve => answers.push(resolve)))
  const [first, second] = [loaded.load(), loaded.load()]
  answers[1]!(Promise.resolve('new'))
  await second
  answers[0]!(Promise.resolve('old'))
  await first
  expect(loaded.value.value).toBe('new')
  const third = loaded.load()
  page.isOpen = false
  answers[2]!(Promise.reject(new ApiFailure('too late')))
  await third
  expect([loaded.value.value, told()]).toEqual(['new', []])
})

it.each(['loadAnew', 'renew'] as const)(
  'keeps what it shows when a reload fails, and tells the failure once, but not with %s',
  async again => {
    const refused = () => Promise.reject(new ApiFailure('refused'))
    const answers = [Promise.resolve('kept'), refused(), refused()]
    const loaded = new Loaded(page, () => answers.shift()!)
    await loaded.load()
    await loaded.load()
    expect([loaded.value.value, told()]).toEqual(['kept', ['refused']])
    await loaded[again]()
    expect([loaded.value.value, loaded.progress.value]).toEqual([undefined, 'failed'])
  },
)

it('asks only for what nobody has asked for, or what did not come', async () => {
  const ask = vi.fn().mockRejectedValueOnce(new ApiFailure('refused')).mockResolvedValue('here')
  const loaded = new Loaded(page, ask)
  for (const asked of [1, 2, 2]) {
    loaded.loadIfMissing()
    loaded.loadIfMissing()
    await new Promise(resolve => setTimeout(resolve))
    expect(ask).toHaveBeenCalledTimes(asked)
  }
})

it('waits for a network without a word, and shows what the page puts in place of another failure', async () => {
  const failures = [new ApiFailure(knownFailures.noNetwork), new ApiFailure('refused')]
  const loaded = new Loaded(page, () => Promise.reject(failures.shift()), { onFailure: () => [] })
  await loaded.load()
  expect([loaded.value.value, loaded.progress.value]).toEqual([undefined, 'offline'])
  await loaded.load()
  expect([loaded.value.value, told()]).toEqual([[], []])
})

it('asks again when there is a network, unless the page has gone', async () => {
  const ask = vi.fn().mockRejectedValue(new ApiFailure(knownFailures.noNetwork))
  let comeBack = () => {}
  vi.spyOn(network, 'untilConnected').mockImplementation(
    () =>
      new Promise(resolve => {
        comeBack = resolve
      }),
  )
  const loaded = new Loaded(page, ask)
  await loaded.load()
  comeBack()
  await vi.waitFor(() => expect(ask).toHaveBeenCalledTimes(2))
  page.isOpen = false
  comeBack()
  await new Promise(resolve => setTimeout(resolve))
  expect(ask).toHaveBeenCalledTimes(2)
})

it('shows what the question brings before its answer, and keeps that after a failure', async () => {
  const loaded = new Loaded(
    page,
    show => {
      show('kept')
      return Promise.reject(new ApiFailure('refused'))
    },
    { onFailure: () => 'nothing kept' },
  )
  await loaded.load()
  expect(loaded.value.value).toBe('kept')
})
