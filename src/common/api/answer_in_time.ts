import { reachesInternet } from '../../platform/network'
import { isLineSilent } from './line'

/** Milliseconds that the owner waits for a reply. The short time applies if Android has found no internet. */
const usualWait = 10_000
const shortWait = 1000

/**
 * Waits for the answer for 10 seconds at most, then sets `isLineSilent` and returns undefined. The request
 * itself continues, since a phone can't cancel it.
 */
export async function answerInTime<Answer>(answer: Promise<Answer>): Promise<{ answer: Answer } | undefined> {
  const timeOut = async () => {
    const wait = (await reachesInternet()) ? usualWait : shortWait
    await new Promise(resolve => setTimeout(resolve, wait))
  }
  const end = await Promise.race([answer.then(value => ({ answer: value })), timeOut()])
  if (!end) isLineSilent.value = true
  return end ?? undefined
}
