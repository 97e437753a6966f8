import { reachesInternet } from '../../platform/network'
import { isBackEndSilent } from './back_end_silence'

/** Milliseconds that the owner waits for a reply. The short time applies if Android has found no internet. */
const usualWait = 10_000
const shortWait = 1000

/**
 * Waits for the reply for 10 seconds at most, then sets `isBackEndSilent` and returns undefined. The request
 * itself continues, since a phone can't cancel it.
 */
export async function replyInTime<Reply>(reply: Promise<Reply>): Promise<{ reply: Reply } | undefined> {
  const timeOut = async () => {
    const wait = (await reachesInternet()) ? usualWait : shortWait
    await new Promise(resolve => setTimeout(resolve, wait))
  }
  const end = await Promise.race([reply.then(value => ({ reply: value })), timeOut()])
  if (!end) isBackEndSilent.value = true
  return end ?? undefined
}
