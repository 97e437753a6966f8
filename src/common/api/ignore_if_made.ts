import { mayHaveSucceeded } from './api_failure'

/**
 * Returns an error handler for a change. If the reply got lost, `isMade` asks the back-end whether the change
 * was made. If it was, the handler resolves with undefined; otherwise it throws the error again.
 *
 *     const isRenamed = async () => (await repository.getDetails(id)).name === name
 *     await repository.rename(id, name).catch(ignoreIfMade(isRenamed))
 */
export function ignoreIfMade(isMade: () => Promise<boolean>) {
  return async (error: unknown): Promise<undefined> => {
    if (!mayHaveSucceeded(error) || !(await isMade())) throw error
  }
}
