/** Records that are stored as one database entry. A block is never changed, only replaced by a new one. */
export interface Block<Cached> {
  /** The block's position. Can be a fraction, so that new blocks fit between two others. */
  readonly number: number
  readonly records: readonly Cached[]
}

/**
 * Divides a list into blocks. Keeps each earlier block whose records still follow one another, and puts all
 * other records into new blocks. A few changes in a long list therefore cost only a few blocks.
 */
export function divideIntoBlocks<Cached>(
  earlier: readonly Block<Cached>[],
  list: readonly Cached[],
  size: number,
): Block<Cached>[] {
  const byFirst = new Map(earlier.map(block => [block.records[0], block]))
  const blocks: Block<Cached>[] = []
  let loose: Cached[] = []
  let position = 0
  while (position < list.length) {
    const block = byFirst.get(list[position])
    if (block && isKept(block)) {
      settle(block.number)
      blocks.push(block)
      position += block.records.length
    } else {
      loose.push(list[position]!)
      position++
    }
  }
  settle()
  return blocks

  function isKept({ number, records }: Block<Cached>) {
    const rest = loose.length % size
    const fitsIntoRest = rest > 0 && rest + records.length <= size
    const isInOrder = number > (blocks.at(-1)?.number ?? Number.NEGATIVE_INFINITY)
    return !fitsIntoRest && isInOrder && records.every((record, at) => record === list[position + at])
  }

  /** Puts the collected records into new blocks, numbered between the last block and `next`. */
  function settle(next?: number) {
    const count = Math.ceil(loose.length / size)
    const last = blocks.at(-1)?.number
    const from = last ?? (next === undefined ? -1 : next - count - 1)
    const step = next === undefined ? 1 : (next - from) / (count + 1)
    for (let at = 0; at < count; at++) {
      blocks.push({ number: from + step * (at + 1), records: loose.slice(at * size, (at + 1) * size) })
    }
    loose = []
  }
}
