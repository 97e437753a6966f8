interface Identified {
  id?: number
}

/**
 * A list with the changes of a reply: known records in their place, new ones in front, the last one first. An empty
 * list takes the reply as it came. Records that did not change stay the very same, so that only changes are stored
 * and drawn again.
 */
export function mergeChanges<Kept extends Identified>(
  known: readonly Kept[],
  arrived: readonly Kept[] = [],
  deleted: readonly Identified[] = [],
): readonly Kept[] {
  if (known.length === 0) return arrived
  const changes = new Map(arrived.map(record => [record.id, record]))
  const replaced = new Set<Kept>()
  const merged = known.map(record => {
    const change = changes.get(record.id)
    if (change) replaced.add(change)
    return change ?? record
  })
  merged.unshift(...[...changes.values()].filter(record => !replaced.has(record)).reverse())
  if (deleted.length === 0) return merged
  const gone = new Set(deleted.map(({ id }) => id))
  return merged.filter(({ id }) => !gone.has(id))
}
