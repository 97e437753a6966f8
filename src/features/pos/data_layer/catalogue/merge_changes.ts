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
  const added = new Map(arrived.map(record => [record.id, record]))
  const gone = new Set(deleted.map(({ id }) => id))
  const merged: Kept[] = []
  for (const record of known) {
    const changed = added.get(record.id)
    added.delete(record.id)
    if (!gone.has(record.id)) merged.push(changed ?? record)
  }
  const fresh = [...added.values()].filter(({ id }) => !gone.has(id))
  return [...fresh.reverse(), ...merged]
}
