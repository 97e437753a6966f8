import { beforeEach, expect, it, vi } from 'vitest'
import { told } from '../../../tests/told'
import { ApiFailure } from '../api/api_failure'
import { knownFailures } from '../api/known_failures'
import { type ListPage, Paged } from './paged'

/** A back-end with a list and its filters. Each request waits until the test answers it. */
class Entries {
  readonly waiting: { asked: string; answer(ids: number[]): void; fail(text: string): void }[] = []
  readonly page = { isOpen: true }
  readonly list = new Paged(this.page, kind => this.ask(kind, 0), {
    keyOf: ({ id }: { id: number }) => id,
    filter: 'all',
  })

  ask(kind: string, offset: number) {
    return new Promise<ListPage<{ id: number }>>((resolve, reject) => {
      this.waiting.push({
        asked: `${kind} ${offset}`,
        answer: ids =>
          resolve({
            items: ids.map(id => ({ id })),
            next: ids.length > 0 ? () => this.ask(kind, offset + 2) : undefined,
          }),
        fail: text => reject(new ApiFailure(text)),
      })
    })
  }

  /** Removes the oldest waiting request and returns it. */
  get oldest() {
    return this.waiting.shift()!
  }

  get ids() {
    return this.list.items.map(({ id }) => id)
  }
}

let entries: Entries

beforeEach(async () => {
  entries = new Entries()
  const loaded = entries.list.load()
  entries.oldest.answer([9, 8])
  await loaded
})

it('adds one page at a time, without repeated entries, until a page has no new ones', async () => {
  const { list } = entries
  const second = list.loadNext()
  await list.loadNext()
  expect([list.isLoadingNext.value, entries.waiting.map(({ asked }) => asked)]).toEqual([true, ['all 2']])
  entries.oldest.answer([8, 7, 7])
  await second
  const third = list.loadNext()
  entries.oldest.answer([8, 7])
  await third
  await list.loadNext()
  expect([entries.ids, list.isLoadingNext.value, entries.waiting]).toEqual([[9, 8, 7], false, []])
})

it('shows a toast when the next page fails, even without a network, and can request it again', async () => {
  const { list } = entries
  for (const text of ['refused', knownFailures.noNetwork]) {
    const next = list.loadNext()
    entries.oldest.fail(text)
    await next
  }
  expect(told()).toEqual(['refused', knownFailures.noNetwork])
  const next = list.loadNext()
  entries.oldest.answer([7])
  await next
  expect(entries.ids).toEqual([9, 8, 7])
})

it('ignores the next page of the old list after a reload, and can request the new one at once', async () => {
  const { list } = entries
  const late = list.loadNext()
  const lateAnswer = entries.oldest
  const reloaded = list.load()
  entries.oldest.answer([10, 9])
  await reloaded
  const next = list.loadNext()
  lateAnswer.answer([7, 6])
  await late
  expect([entries.ids, list.isLoadingNext.value]).toEqual([[10, 9], true])
  entries.oldest.answer([8])
  await next
  expect(entries.ids).toEqual([10, 9, 8])
})

it('keeps its length and scroll position on refresh, and shows no toast if that fails', async () => {
  const { list } = entries
  const next = list.loadNext()
  entries.oldest.answer([7, 6])
  await next
  const load = list.value.value?.load
  const failing = list.refresh()
  entries.oldest.fail(knownFailures.noNetwork)
  await failing
  expect([entries.ids, told()]).toEqual([[9, 8, 7, 6], []])
  const late = list.loadNext()
  const lateAnswer = entries.oldest
  const refreshed = list.refresh()
  entries.oldest.answer([10, 9])
  await vi.waitFor(() => expect(entries.waiting).toHaveLength(1))
  entries.oldest.answer([8, 7])
  await refreshed
  lateAnswer.answer([5, 4])
  await late
  expect([entries.ids, list.value.value?.load]).toEqual([[10, 9, 8, 7], load])
})

it('hides the rows while another filter loads, and restores rows and filter if that fails', async () => {
  const { list } = entries
  const overtaken = list.selectFilter('paid')
  const chosen = list.selectFilter('due')
  entries.oldest.fail('too late')
  await overtaken
  expect([list.filter.value, list.shown]).toEqual(['due', undefined])
  entries.oldest.fail('refused')
  await chosen
  expect([list.filter.value, list.shown?.items.length, told()]).toEqual(['all', 2, ['refused']])
  void list.loadNext()
  expect(entries.oldest.asked).toBe('all 2')
})
