/*
 * Turns the bytes and texts of one store entry back into records, the mirror of the writer. One
 * position runs forward through the bytes, so values must be read in exactly the order in which
 * they were written. Lists and records recurse into the same reader.
 */
import { adapterOf } from './record_adapter'
import { type StoredRecords, Tag } from './record_writer'

export function readRecords<Kept extends object>(stored: StoredRecords): Kept[] {
  return new RecordReader(stored).value() as Kept[]
}

export class RecordReader {
  readonly #view: DataView
  readonly #texts: readonly string[]
  #position = 0

  constructor({ bytes, texts }: StoredRecords) {
    this.#view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength)
    this.#texts = texts
  }

  byte(): number {
    return this.#view.getUint8(this.#advance(1))
  }

  count(): number {
    return this.#view.getUint32(this.#advance(4))
  }

  value(): unknown {
    const tag = this.byte()
    switch (tag) {
      case Tag.absent:
        return undefined
      case Tag.false:
        return false
      case Tag.true:
        return true
      case Tag.number:
        return this.#view.getFloat64(this.#advance(8))
      case Tag.text:
        // The bytes hold just the text's place in the list beside them: tag 4 followed by the
        // count 0 gives the first text.
        return this.#texts[this.count()]
      case Tag.list: {
        const list: unknown[] = []
        for (let left = this.count(); left > 0; left--) list.push(this.value())
        return list
      }
      case Tag.record:
        return adapterOf(this.byte()).read(this)
      default:
        throw new TypeError(`No value begins with ${tag}`)
    }
  }

  #advance(length: number): number {
    // Gives the position from before the step. Ending exactly at the last byte is allowed; one
    // byte further throws.
    const position = this.#position
    this.#position += length
    if (this.#position > this.#view.byteLength) throw new RangeError('Not enough bytes available.')
    return position
  }
}
