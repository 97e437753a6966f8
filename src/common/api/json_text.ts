/** Marks a number as a real one, which is written with its fraction: `real(150)` becomes 150.0. */
export class Real {
  constructor(readonly value: number) {}
}

export const real = (value: number) => new Real(value)

/** Null where there is none. */
export const optionalReal = (value: number | undefined) => (value === undefined ? null : real(value))

export type JsonInput =
  | string
  | number
  | boolean
  | null
  | undefined
  | Real
  | readonly JsonInput[]
  | { readonly [key: string]: JsonInput }
  | ReadonlyMap<string, JsonInput>

/** The text of a real number as the back-end knows it: "150.0", "99.5". */
export function realText(value: number): string {
  const text = String(value)
  return Number.isInteger(value) && !text.includes('e') ? `${text}.0` : text
}

/**
 * JSON text with the keys in the order given. An absent value becomes null; leave the key out to leave it out. Keys that
 * may look like numbers need a map: an object puts those first.
 */
export function toJsonText(value: JsonInput): string {
  if (value instanceof Real) return realText(value.value)
  if (Array.isArray(value)) return `[${value.map(toJsonText).join(',')}]`
  if (typeof value === 'object' && value !== null) {
    const entries = value instanceof Map ? [...value] : Object.entries(value)
    const pairs = entries.map(([key, entry]) => `${JSON.stringify(key)}:${toJsonText(entry)}`)
    return `{${pairs.join(',')}}`
  }
  return JSON.stringify(value ?? null)
}
