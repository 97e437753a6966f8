/**
 * Milliseconds by which the phone's clock is ahead of the back-end's; negative if it is behind. Never too
 * low, since it includes the time that the reply took.
 */
let ahead = 0

/** The best estimate of `ahead`. Changed only if a reply proves it wrong: slow replies are misleading. */
let likelyAhead = 0

/** Compares the phone's clock with the `date` header of a reply. `askedAt` is when the request was sent. */
export function compareClocks(date: string | null, askedAt = Date.now()) {
  const sent = Date.parse(date ?? '')
  if (Number.isNaN(sent)) return
  ahead = Date.now() - sent
  likelyAhead = Math.min(ahead, Math.max(askedAt - sent, likelyAhead))
}

/** Converts a time of the phone's clock to the back-end's. The result may be early, but never late. */
export function notAheadOfBackEnd(moment: Date): Date {
  return new Date(moment.getTime() - Math.max(0, ahead))
}

/** Converts a time of the phone's clock to the most likely time of the back-end's clock. */
export function atBackEnd(moment: number): number {
  return moment - likelyAhead
}
