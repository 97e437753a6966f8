/** A number that is written with a fraction: `real(150)` becomes 150.0. */
export class Real {
  constructor(readonly value: number) {}
}

export const real = (value: number) => new Real(value)

/** Returns null for undefined. */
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

/** Returns a real number as text in the back-end's format: "150.0", "99.5". */
export function realText(value: number): string {
  const text = String(value)
  return Number.isInteger(value) && !text.includes('e') ? `${text}.0` : text
}

/**
 * Returns JSON text with the keys in the given order. An undefined value becomes null; to omit a field, omit
 * its key. Use a `Map` for keys that may look like numbers, since an object puts those first.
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
