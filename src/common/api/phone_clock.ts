/**
 * Milliseconds by which the phone's clock runs ahead of the back-end's, below 0 when it lags; never too few, since a
 * reply takes its time.
 */
let ahead = 0

/** The same as near as the replies so far can tell: a slow one doesn't change what fits it. */
let likelyAhead = 0

/** Takes the time that a reply was sent, where it can be read. `askedAt` is when its request went out, by the phone's clock. */
export function compareClocks(date: string | null, askedAt = Date.now()) {
  const sent = Date.parse(date ?? '')
  if (Number.isNaN(sent)) return
  ahead = Date.now() - sent
  likelyAhead = Math.min(ahead, Math.max(askedAt - sent, likelyAhead))
}

/** A moment of the phone's clock as the back-end would have it, or a little earlier. */
export function withoutHaste(moment: Date): Date {
  return new Date(moment.getTime() - Math.max(0, ahead))
}

/** The same for a phone that lags, too, and neither early nor late: where it counts when something has happened there. */
export function atBackEnd(moment: number): number {
  return moment - likelyAhead
}
