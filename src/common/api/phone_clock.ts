/**
 * Milliseconds by which the phone's clock runs ahead of the back-end's, below 0 when it lags; never too few, since a
 * reply takes its time.
 */
let ahead = 0

/** Takes the time that a reply was sent, where it can be read. */
export function compareClocks(date: string | null) {
  const sent = Date.parse(date ?? '')
  if (!Number.isNaN(sent)) ahead = Date.now() - sent
}

/** A moment of the phone's clock as the back-end would have it, or a little earlier. */
export function withoutHaste(moment: Date): Date {
  return new Date(moment.getTime() - Math.max(0, ahead))
}

/** The same for a phone that lags, too: where it counts when something has happened at the back-end. */
export function atBackEnd(moment: number): number {
  return moment - ahead
}
