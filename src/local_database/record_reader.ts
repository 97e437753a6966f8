import { adapterOf } from './record_adapter'
import { constants, type StoredRecords, Tag } from './record_writer'

export function readRecords<Cached extends object>(stored: StoredRecords): Cached[] {
  return new RecordReader(stored).value() as Cached[]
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

  value(): unknown {
    const head = this.#head()
    const rest = head >>> 3
    switch (head & 7) {
      case Tag.constant:
        return constants[rest]
      case Tag.integer:
        return rest
      case Tag.double:
        return this.#view.getFloat64(this.#advance(8))
      case Tag.text:
        return this.#text(rest)
      case Tag.list:
        return this.#list(rest)
      case Tag.record:
        return adapterOf(rest).read(this)
      default:
        throw new TypeError('No value begins like this')
    }
  }

  #text(place: number): string {
    const text = this.#texts[place]
    if (text === undefined) throw new RangeError('Not enough texts available.')
    return text
  }

  #list(length: number): unknown[] {
    const list: unknown[] = []
    for (let left = length; left > 0; left--) list.push(this.value())
    return list
  }

  #head(): number {
    let head = 0
    for (let shift = 0; ; shift += 7) {
      const byte = this.byte()
      head |= (byte & 127) << shift
      if (byte < 128) return head >>> 0
    }
  }

  #advance(length: number): number {
    const position = this.#position
    this.#position += length
    if (this.#position > this.#view.byteLength) throw new RangeError('Not enough bytes available.')
    return position
  }
}
