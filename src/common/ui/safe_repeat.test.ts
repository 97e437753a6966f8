import { beforeEach, expect, it, onTestFinished, vi } from 'vitest'
import { told } from '../../../tests/told'
import { pageStack } from '../../app/page_stack'
import { ApiFailure, NoReply, Refusal } from '../api/api_failure'
import { knownFailures } from '../api/known_failures'
import { send } from '../api/send'
import { Owner } from '../host/owner'
import { OneChange } from './one_change'
import { SafeRepeat } from './safe_repeat'

type Fate = 'answered' | 'answer lost' | 'never arrived' | 'refused' | 'refused by code' | 'unreadable'

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue()
})

/** Simulates a request with this fate. Calls `work` if the request arrives. */
async function meet<Answer>(fate: Fate, work: () => Answer): Promise<Answer> {
  if (fate === 'never arrived') throw new NoReply()
  if (fate === 'refused') throw new Refusal()
  const answer = work()
  if (fate === 'answer lost') throw new ApiFailure('wrapped', { cause: new NoReply() })
  if (fate === 'unreadable') throw new SyntaxError('the reply is no JSON')
  return answer
}

it.each<[string, tries: [amount: number, Fate, lookUp?: Fate][], held: number[], isUncertain?: boolean]>([
  [
    'corrects an entry that has arrived',
    [
      [100, 'answer lost'],
      [200, 'answered'],
    ],
    [200],
  ],
  [
    'sends an entry again if it has not arrived',
    [
      [100, 'never arrived'],
      [100, 'answered'],
    ],
    [100],
  ],
  [
    'does not look for an entry that was refused',
    [
      [100, 'refused'],
      [100, 'answered', 'never arrived'],
    ],
    [100],
  ],
  [
    'sends nothing if the search for the entry gets no reply',
    [
      [100, 'answer lost'],
      [100, 'answered', 'never arrived'],
    ],
    [100],
    true,
  ],
  [
    'sends an entry again if the list of entries is unreadable',
    [
      [100, 'never arrived'],
      [100, 'answered', 'unreadable'],
    ],
    [100],
  ],
  [
    'corrects the same entry until a correction gets a reply',
    [
      [100, 'answer lost'],
      [0, 'refused'],
      [0, 'refused by code'],
      [200, 'answer lost'],
      [300, 'answered'],
    ],
    [300],
  ],
  [
    'stays uncertain if a refusal follows a lost reply',
    [
      [100, 'answer lost'],
      [0, 'refused', 'unreadable'],
    ],
    [100],
    true,
  ],
  [
    'looks for an entry again if the list of entries was unreadable and the next attempt was refused',
    [
      [100, 'answer lost'],
      [100, 'refused', 'unreadable'],
      [100, 'answered'],
    ],
    [100],
  ],
  [
    'adds an equal entry after a success',
    [
      [100, 'answer lost'],
      [100, 'answered'],
      [100, 'answered'],
    ],
    [100, 100],
  ],
])('%s', async (_, tries, held, isUncertain = false) => {
  const entries: number[] = []
  let [sent, lookUp]: Fate[] = []
  const adding = new SafeRepeat(
    async (amount: number, at: number | undefined) =>
      sent === 'refused by code'
        ? { code: 422 }
        : meet(sent!, () => {
            entries[at ?? entries.length] = amount
          }),
    amount => meet(lookUp!, () => (entries.includes(amount) ? entries.indexOf(amount) : undefined)),
  )
  for (const [amount, fate, look = 'answered'] of tries) {
    ;[sent, lookUp] = [fate, look]
    await adding.make(amount).catch(() => undefined)
  }
  expect(entries).toEqual(held)
  expect(adding.isUncertain).toBe(isUncertain)
})

it('sends nothing for the next owner if the search has ended in a logout', async () => {
  const send = vi.fn(async () => {
    throw new NoReply()
  })
  const adding = new SafeRepeat(send, async () => {
    Owner.signOut()
    throw new ApiFailure()
  })
  for (const _ of ['first', 'second']) await expect(adding.make(100)).rejects.toThrow()
  expect(send).toHaveBeenCalledOnce()
})

it.each([
  ['an entry', 50_000],
  ['an entry with a large picture', 150_000],
])('adds %s once if its request arrives after the module has given it up', async (_, timeout) => {
  vi.useFakeTimers()
  const entries: number[] = []
  const adding = new SafeRepeat(
    async (amount: number, found?: number) => {
      if (found !== undefined) return
      const isFirst = Date.now() === start
      setTimeout(() => entries.push(amount), isFirst ? timeout + 20_000 : 0)
      if (!isFirst) return
      await new Promise(resolve => setTimeout(resolve, timeout))
      throw new NoReply()
    },
    async amount => entries.find(entry => entry === amount),
  )
  const start = Date.now()
  const first = expect(adding.make(100)).rejects.toThrow()
  await vi.advanceTimersByTimeAsync(timeout + 5000)
  await first
  const second = adding.make(100)
  await vi.advanceTimersByTimeAsync(60_000)
  await second
  expect(entries).toEqual([100])
  vi.useRealTimers()
})

it.each([
  ['goes back between two searches', pageStack.back, 0, 1000],
  ['signs out between two searches', () => Owner.signOut(), 0, 1000],
  ['goes back while a search hangs', pageStack.back, 200_000, 1000],
  ['leaves the page during the last search', () => pageStack.remove(pageStack.entries.value), 10_000, 65_000],
])('sends nothing more if the owner %s', async (_, leave, searchTime, leavesAfter) => {
  vi.useFakeTimers()
  const send = vi.fn(async () => {
    await new Promise(resolve => setTimeout(resolve, 50_000))
    throw new NoReply()
  })
  const adding = new SafeRepeat(send, () => new Promise(resolve => setTimeout(resolve, searchTime)))
  const first = expect(adding.make(100)).rejects.toThrow()
  await vi.advanceTimersByTimeAsync(50_000)
  await first
  pageStack.push(() => null)
  const second = expect(adding.make(100)).rejects.toThrow()
  await vi.advanceTimersByTimeAsync(leavesAfter)
  leave()
  await vi.advanceTimersByTimeAsync(60_000)
  await second
  expect(send).toHaveBeenCalledOnce()
  vi.useRealTimers()
})

it('frees the page after 20 seconds on a line that has died, and sends nothing again while the request may arrive', async () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const fetch = vi.fn(() => new Promise(() => {}))
  vi.stubGlobal('fetch', fetch)
  const post = () => send({ method: 'POST', url: '/entries' }, Owner.current, Promise.resolve({}), 'manual')
  const adding = new SafeRepeat(post, async () => undefined)
  const change = new OneChange()
  void change.run(() => adding.make(undefined))
  await vi.advanceTimersByTimeAsync(20_200)
  expect(told()).toEqual([knownFailures.unknownAttempt])
  expect(pageStack.entries.value).toEqual([])
  void change.run(() => adding.make(undefined))
  await vi.advanceTimersByTimeAsync(85_000)
  expect(fetch).toHaveBeenCalledTimes(1)
  await vi.advanceTimersByTimeAsync(10_000)
  expect(fetch).toHaveBeenCalledTimes(2)
})
