import { type Kind, RecordAdapter } from './record_adapter'

/** The content of a database entry. Texts are stored outside the bytes, which is faster in browsers. */
export interface StoredRecords {
  bytes: Uint8Array<ArrayBuffer>
  texts: string[]
}

/** The type is in the lowest three bits of the number that begins each value; the other bits are data. */
export const Tag = { constant: 0, integer: 1, double: 2, text: 3, list: 4, record: 5 } as const
export const constants = [undefined, false, true] as const

export function writeRecords<Cached extends object>(
  adapter: RecordAdapter<Cached>,
  records: readonly Cached[],
): StoredRecords {
  const writer = new RecordWriter()
  writer.value(records, [adapter])
  return writer.finish()
}

export class RecordWriter {
  #bytes = new Uint8Array(1024)
  #view = new DataView(this.#bytes.buffer)
  #length = 0
  readonly #texts = new Map<string, number>()

  byte(value: number) {
    this.#reserve(1)
    this.#bytes[this.#length++] = value
  }

  value(value: unknown, kind: Kind) {
    if (typeof value === 'string') this.head(Tag.text, this.#placeOf(value))
    else if (typeof value === 'number') this.#number(value)
    else if (Array.isArray(value)) {
      const element = Array.isArray(kind) ? kind[0] : 'text'
      this.head(Tag.list, value.length)
      for (const each of value) this.value(each, element)
    } else if (kind instanceof RecordAdapter && value) {
      this.head(Tag.record, kind.typeId)
      kind.write(this, value)
    } else this.head(Tag.constant, constants.indexOf(value as boolean | undefined))
  }

  /** Writes a value's first number, with seven bits in each byte. Most values need one or two bytes. */
  head(tag: number, rest: number) {
    this.#reserve(5)
    let left = (rest << 3) | tag
    while (left > 127) {
      this.#bytes[this.#length++] = left | 128
      left >>>= 7
    }
    this.#bytes[this.#length++] = left
  }

  finish(): StoredRecords {
    return { bytes: this.#bytes.slice(0, this.#length), texts: [...this.#texts.keys()] }
  }

  #number(value: number) {
    if (Number.isInteger(value) && value >= 0 && value < 2 ** 28) {
      this.head(Tag.integer, value)
      return
    }
    this.head(Tag.double, 0)
    this.#reserve(8)
    this.#view.setFloat64(this.#length, value)
    this.#length += 8
  }

  #placeOf(text: string) {
    const known = this.#texts.get(text)
    if (known !== undefined) return known
    const place = this.#texts.size
    this.#texts.set(text, place)
    return place
  }

  #reserve(more: number) {
    if (this.#length + more <= this.#bytes.length) return
    const bytes = new Uint8Array(this.#bytes.length * 2)
    bytes.set(this.#bytes)
    this.#bytes = bytes
    this.#view = new DataView(bytes.buffer)
  }
}
