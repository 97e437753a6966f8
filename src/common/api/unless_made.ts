import { mayBeMade } from './api_failure'

/**
 * For a change that can be seen at the back-end: when its answer gets lost, what is there tells at once whether it was
 * made. Then all is well, else it has failed.
 *
 *     const isRenamed = async () => (await repository.getDetails(id)).name === name
 *     await repository.rename(id, name).catch(unlessMade(isRenamed))
 */
export function unlessMade(isMade: () => Promise<boolean>) {
  return async (error: unknown): Promise<undefined> => {
    if (!mayBeMade(error) || !(await isMade())) throw error
  }
}
