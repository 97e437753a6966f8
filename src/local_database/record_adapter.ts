import type { RecordReader } from './record_reader'
import type { RecordWriter } from './record_writer'

/** What a field holds. An adapter stands for one nested record, an adapter in brackets for a list of them. */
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
        : Value extends (infer Kept extends object)[]
          ? readonly [RecordAdapter<Kept>]
          : RecordAdapter<Value & object>

/** A field's number, its name and what it holds. */
type Field<Kept> = {
  [Name in keyof Kept & string]-?: readonly [number, Name, KindOf<NonNullable<Kept[Name]>>]
}[keyof Kept & string]

/** By their type id. */
export const adapters = new Map<number, RecordAdapter>()

/**
 * Writes and reads one type of record: how many fields follow, then the number and the value of each, in the order
 * given. Numbers and type ids never change, since older records lie on the phones.
 */
// biome-ignore lint/suspicious/noExplicitAny: an adapter whose record doesn't matter
export class RecordAdapter<Kept extends object = any> {
  readonly #fields: readonly (readonly [number, string, Kind])[]
  readonly #byNumber: (readonly [number, string, Kind])[] = []
  /** What a new record holds and a read one doesn't, unless it was stored. */
  readonly #defaults: readonly string[]

  constructor(
    readonly typeId: number,
    readonly type: new () => Kept,
    fields: readonly Field<Kept>[],
  ) {
    this.#fields = fields as unknown as readonly (readonly [number, string, Kind])[]
    for (const field of this.#fields) this.#byNumber[field[0]] = field
    const fresh = new type() as Record<string, unknown>
    this.#defaults = this.#fields.map(([, name]) => name).filter(name => fresh[name] !== undefined)
    adapters.set(typeId, this)
  }

  /** A field that the bytes lack is absent, whatever a new record holds there. Unknown numbers are dropped. */
  read(reader: RecordReader): Kept {
    const record = new this.type() as Record<string, unknown>
    for (const name of this.#defaults) record[name] = undefined
    for (let left = reader.byte(); left > 0; left--) {
      const field = this.#byNumber[reader.byte()]
      const value = reader.value()
      if (field) record[field[1]] = this.#checked(value, field[1], field[2])
    }
    return record as Kept
  }

  write(writer: RecordWriter, record: Kept) {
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
