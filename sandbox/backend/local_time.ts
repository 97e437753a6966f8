/** Bangladesh is at +6 the whole year. The services write its time, wherever they and the phones are. */
const aheadOfUtc = 6 * 3600_000

/** "2024-05-01 09:30:00", by the clock on the shop's wall. */
export function localTime(at: number): string {
  return new Date(at + aheadOfUtc).toISOString().slice(0, 19).replace('T', ' ')
}

/** Reads such a time, also with a T in place of the blank, down to the second. */
export function readLocalTime(text: string): number | undefined {
  const [, day, time] = /^(\d{4}-\d\d-\d\d)[T ](\d\d:\d\d:\d\d)(\.\d+)?$/.exec(text) ?? []
  const at = Date.parse(`${day}T${time}Z`) - aheadOfUtc
  return Number.isNaN(at) ? undefined : at
}

export function startOfDay(at: number): number {
  return readLocalTime(`${localTime(at).slice(0, 10)} 00:00:00`)!
}
