import { expect, it } from 'vitest'
import { mergeChanges } from './merge_changes'

const record = (id: number, name = 'new') => ({ id, name })

it('replaces changed records in place, adds new ones at the start and removes deleted ones', () => {
  const [a, x, y] = [record(1, 'old'), record(2, 'old'), record(3, 'old')]
  const [changedA, b, c] = [record(1), record(4), record(5)]
  const merged = mergeChanges([a, x, y], [changedA, b, c], [{ id: 2 }, { id: 99 }])
  expect(merged).toEqual([c, b, changedA, y])
  expect(merged[3]).toBe(y)
})

it('fills an empty list in the order of the reply', () => {
  expect(mergeChanges([], [record(4), record(5)], [{ id: 4 }])).toEqual([record(4), record(5)])
})
