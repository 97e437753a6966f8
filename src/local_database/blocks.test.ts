import { expect, test } from 'vitest'
import { type Block, divideIntoBlocks } from './blocks'

test('keeps the records in order after any change, and makes few new blocks for a small one', () => {
  let random = 42
  const below = (limit: number) => {
    random = (random * 48271) % 2147483647
    return random % limit
  }
  let made = 0
  const record = () => made++
  let list = Array.from({ length: 1000 }, record)
  let blocks: Block<number>[] = divideIntoBlocks([], list, 10)
  for (let round = 0; round < 1000; round++) {
    const at = below(list.length)
    list = list.slice()
    const change = below(4)
    if (change === 0) list.unshift(record())
    else if (change === 1) list[at] = record()
    else if (change === 2) list.splice(at, 1)
    else list.splice(at, 1, record(), record())
    const next = divideIntoBlocks(blocks, list, 10)

    expect(next.flatMap(block => block.records)).toEqual(list)
    const numbers = next.map(block => block.number)
    expect(new Set(numbers).size).toBe(next.length)
    expect(numbers).toEqual(numbers.toSorted((one, other) => one - other))
    expect(next.filter(block => !blocks.includes(block)).length).toBeLessThanOrEqual(3)
    blocks = next
  }
  expect(Math.max(...blocks.map(block => block.records.length))).toBeLessThanOrEqual(10)
  expect(blocks.length).toBeLessThan((3 * list.length) / 10)

  list.reverse()
  expect(divideIntoBlocks(blocks, list, 10).flatMap(block => block.records)).toEqual(list)
})
