import { beforeEach, expect, it, onTestFinished, vi } from 'vitest'
import '../../../tests/played_phone'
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

it('ignores a late reply after a newer request, or after the page was closed', async () => {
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

it.each(['clearAndReload', 'reloadOrClear'] as const)(
  'keeps the value and shows a toast when load() fails, but clears the value when %s() fails',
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

it('clears the value if reloadOrClear() gets no reply for 10 seconds, and shows a later one', async () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  let answer = (_: string) => {}
  const loaded = new Loaded(page, () => new Promise<string>(resolve => (answer = resolve)))
  loaded.value.value = 'outdated'
  const reload = loaded.reloadOrClear()
  await vi.advanceTimersByTimeAsync(10_000)
  await reload
  expect([loaded.value.value, loaded.progress.value]).toEqual([undefined, 'offline'])
  answer('late')
  await vi.advanceTimersByTimeAsync(0)
  expect(loaded.value.value).toBe('late')
})

it('sends another request in loadIfMissing() only after a failure', async () => {
  const ask = vi.fn().mockRejectedValueOnce(new ApiFailure('refused')).mockResolvedValue('here')
  const loaded = new Loaded(page, ask)
  for (const asked of [1, 2, 2]) {
    loaded.loadIfMissing()
    loaded.loadIfMissing()
    await new Promise(resolve => setTimeout(resolve))
    expect(ask).toHaveBeenCalledTimes(asked)
  }
})

it('shows no toast while offline, and shows the value from onFailure after any other failure', async () => {
  const failures = [new ApiFailure(knownFailures.noNetwork), new ApiFailure('refused')]
  const loaded = new Loaded(page, () => Promise.reject(failures.shift()), { onFailure: () => [] })
  await loaded.load()
  expect([loaded.value.value, loaded.progress.value]).toEqual([undefined, 'offline'])
  await loaded.load()
  expect([loaded.value.value, told()]).toEqual([[], []])
})

it('repeats the request when the network is back, unless the page was closed', async () => {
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

it('shows the phone’s copy before the reply, and keeps it if the request fails', async () => {
  const loaded = new Loaded(
    page,
    show => {
      show('cached')
      return Promise.reject(new ApiFailure('refused'))
    },
    { onFailure: () => 'nothing cached' },
  )
  await loaded.load()
  expect(loaded.value.value).toBe('cached')
})
