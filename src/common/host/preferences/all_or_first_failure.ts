/** Waits until all promises have settled, then throws the first failure, if there is one. */
export async function allOrFirstFailure(works: readonly Promise<unknown>[]): Promise<void> {
  const ends = await Promise.allSettled(works)
  const failed = ends.find(end => end.status === 'rejected')
  if (failed) throw failed.reason
}
