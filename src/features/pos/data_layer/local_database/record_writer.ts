/*
 * Packs a list of records into one growing byte array plus a list of distinct texts. Each value is
 * a tag byte followed by its content; lists and records come back to the same writer for what they
 * hold. The reader depends on this layout, so tags, widths and order must change on both sides
 * together, and entries already stored keep the old layout.
 */
import { type Kind, RecordAdapter } from './record_adapter'

/** What one entry of the store holds. Texts lie beside the bytes, each once: the browser stores them faster. */
export interface StoredRecords {
  bytes: Uint8Array<ArrayBuffer>
  texts: string[]
}

/** The first byte of each value. */
export const Tag = { absent: 0, false: 1, true: 2, number: 3, text: 4, list: 5, record: 6 } as const

export function writeRecords<Kept extends object>(
  adapter: RecordAdapter<Kept>,
  records: readonly Kept[],
): StoredRecords {
  const writer = new RecordWriter()
  // The kind `[adapter]` says that the value is a list whose elements are written with this
  // adapter.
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
    if (value === undefined) this.byte(Tag.absent)
    else if (typeof value === 'boolean') this.byte(value ? Tag.true : Tag.false)
    else if (typeof value === 'number') {
      this.byte(Tag.number)
      this.#reserve(8)
      this.#view.setFloat64(this.#length, value)
      this.#length += 8
    } else if (typeof value === 'string') {
      this.byte(Tag.text)
      this.count(this.#placeOf(value))
    } else if (Array.isArray(value)) {
      // The kind matters just for nested lists and records; booleans, numbers and texts are
      // recognised by their own type.
      const element = Array.isArray(kind) ? kind[0] : 'text'
      this.byte(Tag.list)
      this.count(value.length)
      for (const each of value) this.value(each, element)
    } else if (kind instanceof RecordAdapter) {
      this.byte(Tag.record)
      this.byte(kind.typeId)
      kind.write(this, value as object)
    }
  }

  count(value: number) {
    this.#reserve(4)
    this.#view.setUint32(this.#length, value)
    this.#length += 4
  }

  finish(): StoredRecords {
    // The slice drops the unused end of the array. A map keeps its keys in the order of insertion,
    // so each text lands at the place already written for it.
    return { bytes: this.#bytes.slice(0, this.#length), texts: [...this.#texts.keys()] }
  }

  /**
   * Writing "a", "b", "a" gives the places 0, 1, 0 and stores two texts.
   */
  #placeOf(text: string) {
    const known = this.#texts.get(text)
    if (known !== undefined) return known
    const place = this.#texts.size
    this.#texts.set(text, place)
    return place
  }

  #reserve(more: number) {
    // Doubling once is enough, as no call asks for more than 8 bytes: with 1020 of 1024 used, 8
    // more lead to 2048.
    if (this.#length + more <= this.#bytes.length) return
    const bytes = new Uint8Array(this.#bytes.length * 2)
    bytes.set(this.#bytes)
    this.#bytes = bytes
    // The view is tied to its buffer. Kept on the old one, it would write numbers into bytes that
    // are no longer used.
    this.#view = new DataView(bytes.buffer)
  }
}
