interface Identified {
  id?: number
}

/**
 * Returns the known records with the changes of a reply. A changed record keeps its position. New records are
 * added at the start, in reverse order; an empty list takes them in the order of the reply. Unchanged records
 * remain the same objects, so that only changes are stored and rendered again.
 */
export function mergeChanges<Cached extends Identified>(
  known: readonly Cached[],
  arrived: readonly Cached[] = [],
  deleted: readonly Identified[] = [],
): readonly Cached[] {
  if (known.length === 0) return arrived
  const changes = new Map(arrived.map(record => [record.id, record]))
  const replaced = new Set<Cached>()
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
