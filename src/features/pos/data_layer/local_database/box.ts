import type { IDBPDatabase } from 'idb'
import { type Block, layOut } from './blocks'
import { type BoxHead, type BoxName, type ObjectStore, objectStore } from './object_store'
import type { RecordAdapter } from './record_adapter'
import { readRecords } from './record_reader'
import { type StoredRecords, writeRecords } from './record_writer'

export interface Contents<Kept> extends BoxHead {
  readonly blocks: readonly Block<Kept>[]
}

const nothing: Contents<never> = { values: {}, blocks: [] }

/**
 * A named list of records. Once opened it is held in memory: a read sees every change at once, and the writes follow
 * behind, in order, each whole or not at all.
 */
export class Box<Kept extends object> {
  #contents?: Contents<Kept>
  #opening?: Promise<void>
  #lastWrite: Promise<unknown> = Promise.resolve()
  #waitingWrites = 0

  /** With more than one record a block, only the blocks in which a record was replaced are written again. */
  constructor(
    readonly name: BoxName,
    readonly adapter: RecordAdapter<Kept>,
    readonly recordsInBlock: number,
  ) {}

  async open(): Promise<Contents<Kept>> {
    if (this.#waitingWrites === 0) {
      this.#opening ??= this.#catchUp().finally(() => {
        this.#opening = undefined
      })
      await this.#opening
    }
    return this.#contents ?? nothing
  }

  /** Puts this list in place of all records. Values that aren't given stay. */
  replace(records: readonly Kept[], values: Readonly<Record<string, string>> = {}): Promise<void> {
    const earlier = this.recordsInBlock > 1 ? (this.#contents?.blocks ?? []) : []
    return this.#change(layOut(earlier, records, this.recordsInBlock), values)
  }

  async setValues(values: Readonly<Record<string, string>>): Promise<void> {
    await this.open()
    await this.#change(this.#contents?.blocks ?? [], values)
  }

  delete(): Promise<void> {
    this.#contents = nothing
    return this.#write(database => database.clear(this.name))
  }

  #change(blocks: readonly Block<Kept>[], values: Readonly<Record<string, string>>): Promise<void> {
    const before = this.#contents
    const contents = { revision: Math.random(), values: { ...before?.values, ...values }, blocks }
    this.#contents = contents
    return this.#write(database => this.#store(database, contents, before))
  }

  /** Reads the box, unless memory still holds what another window would find. */
  async #catchUp() {
    const known = this.#contents
    const database = await objectStore()
    const found = await this.#read(database, known).catch(async error => {
      if (error instanceof DOMException && error.name === 'AbortError') throw error
      console.error(`${this.name} can't be read and is emptied`, error)
      await database.clear(this.name)
      return nothing
    })
    if (this.#contents === known) this.#contents = found
  }

  async #read(database: IDBPDatabase<ObjectStore>, known?: Contents<Kept>): Promise<Contents<Kept>> {
    const store = database.transaction(this.name).store
    const head = (await store.get('head')) as BoxHead | undefined
    if (known && known.revision === head?.revision) return known
    const blocks: Block<Kept>[] = []
    const numbers = IDBKeyRange.bound(Number.NEGATIVE_INFINITY, Number.POSITIVE_INFINITY)
    for (let cursor = await store.openCursor(numbers); cursor; cursor = await cursor.continue()) {
      blocks.push({ number: cursor.key as number, records: readRecords(cursor.value as StoredRecords) })
    }
    return { ...nothing, ...head, blocks }
  }

  #write(work: (database: IDBPDatabase<ObjectStore>) => Promise<void>): Promise<void> {
    this.#waitingWrites++
    const write = this.#lastWrite.then(objectStore).then(work)
    this.#lastWrite = write
      .catch(() => undefined)
      .then(() => {
        this.#waitingWrites--
      })
    return write
  }

  /** Each block is written and waited for in turn, so that the page stays quick meanwhile. */
  async #store(database: IDBPDatabase<ObjectStore>, contents: Contents<Kept>, before?: Contents<Kept>) {
    const transaction = database.transaction(this.name, 'readwrite')
    const { store } = transaction
    try {
      const head = (await store.get('head')) as BoxHead | undefined
      const isAsBefore = before !== undefined && before.revision === head?.revision
      const stored = new Set(isAsBefore ? before.blocks : [])
      if (!isAsBefore) await store.clear()
      const numbers = new Set(contents.blocks.map(block => block.number))
      for (const { number } of stored) if (!numbers.has(number)) await store.delete(number)
      for (const block of contents.blocks) {
        if (!stored.has(block)) await store.put(writeRecords(this.adapter, block.records), block.number)
      }
      await store.put({ revision: contents.revision, values: contents.values }, 'head')
      await transaction.done
    } catch (error) {
      transaction.done.catch(() => undefined)
      if (!transaction.error) transaction.abort()
      throw error
    }
  }
}
