import { reachesInternet } from '../../platform/network'
import { isBackEndSilent } from './back_end_silence'

/** Milliseconds that the owner waits for a reply. The short time applies if most likely none will come. */
const usualWait = 10_000
const shortWait = 1000

/**
 * Waits for the reply for 10 seconds at most, then sets `isBackEndSilent` and returns undefined. The request
 * itself continues, since a phone can't cancel it. `isAfterChange` is true if a change still locks the page.
 * If that has hung, the owner has already waited for 20 seconds, so the limit is one second.
 */
export async function replyInTime<Reply>(
  reply: Promise<Reply>,
  isAfterChange = false,
): Promise<{ reply: Reply } | undefined> {
  const hasHung = isAfterChange && isBackEndSilent.peek()
  const timeOut = async () => {
    const wait = !hasHung && (await reachesInternet()) ? usualWait : shortWait
    await new Promise(resolve => setTimeout(resolve, wait))
  }
  const end = await Promise.race([reply.then(value => ({ reply: value })), timeOut()])
  if (!end) isBackEndSilent.value = true
  return end ?? undefined
}
