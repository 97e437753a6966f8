import type { RecordReader } from './record_reader'
import type { RecordWriter } from './record_writer'

/** The type of a field. An adapter means a nested record, and `[adapter]` means a list of records. */
export type Kind =
  'integer' | 'double' | 'boolean' | 'text' | 'texts' | RecordAdapter | readonly [RecordAdapter]

type KindOf<Value> = Value extends number
  ? 'integer' | 'double'
  : Value extends boolean
    ? 'boolean'
    : Value extends string
      ? 'text'
      : Value extends string[]
        ? 'texts'
        : Value extends (infer Cached extends object)[]
          ? readonly [RecordAdapter<Cached>]
          : RecordAdapter<Value & object>

/** The number, name and type of a field. */
type Field<Cached> = {
  [Name in keyof Cached & string]-?: readonly [number, Name, KindOf<NonNullable<Cached[Name]>>]
}[keyof Cached & string]

/** All adapters, by type id. */
export const adapters = new Map<number, RecordAdapter>()

/**
 * Writes and reads one type of record: the count of its fields, then the number and value of each field in
 * the given order. Numbers and type ids must never change, since phones hold older records.
 */
// biome-ignore lint/suspicious/noExplicitAny: an adapter for any type of record
export class RecordAdapter<Cached extends object = any> {
  readonly #fields: readonly (readonly [number, string, Kind])[]
  readonly #byNumber: (readonly [number, string, Kind])[] = []
  /** The names of the fields that have a default value in a new record. */
  readonly #defaults: readonly string[]

  constructor(
    readonly typeId: number,
    readonly type: new () => Cached,
    fields: readonly Field<Cached>[],
  ) {
    this.#fields = fields as unknown as readonly (readonly [number, string, Kind])[]
    for (const field of this.#fields) this.#byNumber[field[0]] = field
    const fresh = new type() as Record<string, unknown>
    this.#defaults = this.#fields.map(([, name]) => name).filter(name => fresh[name] !== undefined)
    adapters.set(typeId, this)
  }

  /** Reads a record. Fields that weren't stored are undefined, not the default. Skips unknown fields. */
  read(reader: RecordReader): Cached {
    const record = new this.type() as Record<string, unknown>
    for (const name of this.#defaults) record[name] = undefined
    for (let left = reader.byte(); left > 0; left--) {
      const field = this.#byNumber[reader.byte()]
      const value = reader.value()
      if (field) record[field[1]] = this.#checked(value, field[1], field[2])
    }
    return record as Cached
  }

  write(writer: RecordWriter, record: Cached) {
    writer.byte(this.#fields.length)
    for (const [number, name, kind] of this.#fields) {
      writer.byte(number)
      writer.value(this.#checked((record as Record<string, unknown>)[name], name, kind), kind)
    }
  }

  #checked(value: unknown, name: string, kind: Kind) {
    if (value == null) return undefined
    if (!fits(value, kind)) throw new TypeError(`"${name}" of ${this.type.name} holds another kind of value`)
    return value
  }
}

export function adapterOf(typeId: number): RecordAdapter {
  const adapter = adapters.get(typeId)
  if (!adapter) throw new TypeError(`No adapter for records of type ${typeId}`)
  return adapter
}

function fits(value: unknown, kind: Kind): boolean {
  switch (kind) {
    case 'integer':
      return Number.isInteger(value)
    case 'double':
      return typeof value === 'number'
    case 'boolean':
      return typeof value === 'boolean'
    case 'text':
      return typeof value === 'string'
    case 'texts':
      return Array.isArray(value) && value.every(text => typeof text === 'string')
  }
  if (kind instanceof RecordAdapter) return typeof value === 'object' && !Array.isArray(value)
  return Array.isArray(value) && value.every(record => typeof record === 'object')
}
