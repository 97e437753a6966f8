import { Owner } from '../host/owner'
import { isOutcomeUnknown, mayHaveSucceeded, Refusal } from './api_failure'
import { isBackEndSilent } from './back_end_silence'
import { replyInTime } from './reply_in_time'

/**
 * Returns an error handler for a change. If the reply got lost, `isMade` asks the back-end whether the change
 * was made. If it was, the handler resolves with undefined; otherwise it throws the error again. On a line
 * where nothing gets through, the question would hang as well, so it is given up after 10 seconds, or after
 * one second if the change has hung.
 *
 *     const isRenamed = async () => (await repository.getDetails(id)).name === name
 *     await repository.rename(id, name).catch(ignoreIfMade(isRenamed))
 */
export function ignoreIfMade(isMade: () => Promise<boolean>) {
  const owner = Owner.current
  return async (error: unknown): Promise<undefined> => {
    if (!mayHaveSucceeded(error) || owner.hasSignedOut) throw error
    if (isOutcomeUnknown(error)) isBackEndSilent.value = true
    if (!(await replyInTime(isMade(), true))?.reply) throw error
  }
}

/**
 * Works like `ignoreIfMade` for a deletion. `read` requests the record, which the back-end refuses once it is
 * deleted. If the request fails otherwise, the record counts as not deleted.
 *
 *     await repository.delete(id).catch(ignoreIfGone(() => repository.getDetails(id)))
 */
export const ignoreIfGone = (read: () => Promise<unknown>) =>
  ignoreIfMade(() =>
    read().then(
      () => false,
      error => error instanceof Refusal,
    ),
  )
