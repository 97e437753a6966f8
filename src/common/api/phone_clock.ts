/** Milliseconds by which the phone's clock runs ahead of the back-end's; never too few, since a reply takes its time. */
let ahead = 0

/** Takes the time that a reply was sent, where it can be read. */
export function compareClocks(date: string | null) {
  const sent = Date.parse(date ?? '')
  if (!Number.isNaN(sent)) ahead = Math.max(0, Date.now() - sent)
}

/** A moment of the phone's clock as the back-end would have it, or a little earlier. */
export function withoutHaste(moment: Date): Date {
  return new Date(moment.getTime() - ahead)
}
