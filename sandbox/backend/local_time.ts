/** Milliseconds by which Bangladesh is ahead of UTC, all year. The services always use this time zone. */
const aheadOfUtc = 6 * 3600_000

/** Returns the time in Bangladesh as text, such as "2024-05-01 09:30:00". */
export function localTime(at: number): string {
  return new Date(at + aheadOfUtc).toISOString().slice(0, 19).replace('T', ' ')
}

/** Reads a time in Bangladesh, with a blank or a "T" before the hours. Ignores fractions of a second. */
export function readLocalTime(text: string): number | undefined {
  const [, day, time] = /^(\d{4}-\d\d-\d\d)[T ](\d\d:\d\d:\d\d)(\.\d+)?$/.exec(text) ?? []
  const at = Date.parse(`${day}T${time}Z`) - aheadOfUtc
  return Number.isNaN(at) ? undefined : at
}

export function startOfDay(at: number): number {
  return readLocalTime(`${localTime(at).slice(0, 10)} 00:00:00`)!
}
