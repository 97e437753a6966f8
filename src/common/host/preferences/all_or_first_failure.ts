/** Waits for all, also when one of them fails; then fails as the first that did. */
export async function allOrFirstFailure(works: readonly Promise<unknown>[]): Promise<void> {
  const ends = await Promise.allSettled(works)
  const failed = ends.find(end => end.status === 'rejected')
  if (failed) throw failed.reason
}
