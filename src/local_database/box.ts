import type { IDBPDatabase } from 'idb'
import { mapInSlices } from '../common/api/map_in_slices'
import { breathe } from '../platform/breathe'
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
  /** What this window last found or left on the device: after a write that failed, memory is ahead of it. */
  #storedRevision?: number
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
      await this.#opening.catch(error => {
        if (!this.#contents) throw error
      })
    }
    return this.#contents ?? nothing
  }

  /** The first block of a long box by itself, which comes long before the others; nothing once all are in memory. */
  async beginning(): Promise<Contents<Kept> | undefined> {
    if (this.#contents || this.recordsInBlock === 1) return undefined
    const { store } = (await objectStore()).transaction(this.name)
    const [head, [first]] = await Promise.all([store.get('head'), store.getAll(allNumbers(), 1)])
    if (!head || !first) return undefined
    const records = readRecords<Kept>(first as StoredRecords)
    // The page draws them next, which is work enough for a task of its own.
    await breathe()
    return { ...(head as BoxHead), blocks: [{ number: 0, records }] }
  }

  /** Puts this list in place of all records. Known values that aren't given stay. */
  replace(records: readonly Kept[], values: Readonly<Record<string, string>> = {}): Promise<void> {
    const earlier = this.recordsInBlock > 1 ? (this.#contents?.blocks ?? []) : []
    return this.#change(layOut(earlier, records, this.recordsInBlock), values)
  }

  delete(): Promise<void> {
    this.#contents = nothing
    return this.#write(database => this.#clear(database))
  }

  #change(blocks: readonly Block<Kept>[], values: Readonly<Record<string, string>>): Promise<void> {
    const before = this.#contents
    const contents = { revision: Math.random(), values: { ...before?.values, ...values }, blocks }
    this.#contents = contents
    return this.#write(database => this.#store(database, contents, before))
  }

  /** Reads the box, unless nobody else has written since. */
  async #catchUp() {
    const known = this.#contents
    const database = await objectStore()
    const found = await this.#read(database, known).catch(async error => {
      if (error instanceof DOMException && error.name === 'AbortError') throw error
      console.error(`${this.name} can't be read and is emptied`, error)
      await this.#clear(database)
      return nothing
    })
    if (this.#contents === known) this.#contents = found
  }

  async #read(database: IDBPDatabase<ObjectStore>, known?: Contents<Kept>): Promise<Contents<Kept>> {
    const { store } = database.transaction(this.name)
    const head = (await store.get('head')) as BoxHead | undefined
    const isUnchanged = this.#storedRevision === head?.revision
    this.#storedRevision = head?.revision
    if (known && isUnchanged) return known
    const numbers = (await store.getAllKeys(allNumbers())) as number[]
    const blocks = await Promise.all(
      numbers.map(async number => ({ number, stored: await store.get(number) })),
    )
    const lists = await mapInSlices(blocks, ({ stored }) => readRecords<Kept>(stored as StoredRecords))
    return { ...nothing, ...head, blocks: lists.map((records, at) => ({ number: numbers[at]!, records })) }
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

  async #store(database: IDBPDatabase<ObjectStore>, contents: Contents<Kept>, before?: Contents<Kept>) {
    const isStored = before && (await this.#storeChanges(database, contents, before))
    if (!isStored) await this.#storeChanges(database, contents)
    this.#storedRevision = contents.revision
  }

  async #clear(database: IDBPDatabase<ObjectStore>) {
    await database.clear(this.name)
    this.#storedRevision = undefined
  }

  /** Without contents to start from, writes all. False when these are no longer the ones that lie on the device. */
  async #storeChanges(
    database: IDBPDatabase<ObjectStore>,
    { blocks, revision, values }: Contents<Kept>,
    before?: Contents<Kept>,
  ): Promise<boolean> {
    const stored = new Set(before?.blocks)
    const changed = blocks.filter(block => !stored.has(block))
    const entries = await mapInSlices(changed, ({ number, records }) => ({
      number,
      entry: writeRecords(this.adapter, records),
    }))
    const numbers = new Set(blocks.map(block => block.number))
    const gone = [...stored].filter(block => !numbers.has(block.number))

    const transaction = database.transaction(this.name, 'readwrite')
    const { store } = transaction
    const write = async () => {
      if (before && before.revision !== ((await store.get('head')) as BoxHead | undefined)?.revision)
        return false
      await (before ? Promise.all(gone.map(({ number }) => store.delete(number))) : store.clear())
      // A few at a time: each wait lets the page breathe, but costs a way to the database and back.
      for (let at = 0; at < entries.length; at += 10) {
        await Promise.all(entries.slice(at, at + 10).map(({ number, entry }) => store.put(entry, number)))
      }
      await store.put({ revision, values }, 'head')
      return true
    }
    const [isStored] = await Promise.all([write(), transaction.done])
    return isStored
  }
}

function allNumbers() {
  return IDBKeyRange.bound(Number.NEGATIVE_INFINITY, Number.POSITIVE_INFINITY)
}
