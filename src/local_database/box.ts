import type { IDBPDatabase } from 'idb'
import { mapInSlices } from '../common/api/map_in_slices'
import { yieldToBrowser } from '../platform/main_thread'
import { type Block, divideIntoBlocks } from './blocks'
import { type BoxHead, type BoxName, type DatabaseSchema, openDatabase } from './indexed_db'
import type { RecordAdapter } from './record_adapter'
import { readRecords } from './record_reader'
import { type StoredRecords, writeRecords } from './record_writer'

export interface Contents<Cached> extends BoxHead {
  readonly blocks: readonly Block<Cached>[]
}

const nothing: Contents<never> = { values: {}, blocks: [] }

/**
 * A named list of records in the database. Once opened, it is kept in memory, so reads see each change at
 * once. The changes are written afterwards, in order, each completely or not at all.
 */
export class Box<Cached extends object> {
  #contents?: Contents<Cached>
  /** The revision that this window last read or wrote. After a failed write, memory is newer. */
  #storedRevision?: number
  #opening?: Promise<void>
  #lastWrite: Promise<unknown> = Promise.resolve()
  #waitingWrites = 0

  /** If `recordsInBlock` is above 1, a change writes only the blocks whose records were replaced. */
  constructor(
    readonly name: BoxName,
    readonly adapter: RecordAdapter<Cached>,
    readonly recordsInBlock: number,
  ) {}

  async open(): Promise<Contents<Cached>> {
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

  /** Returns only the first block of a long box, which is faster. Undefined if all blocks are in memory. */
  async firstBlock(): Promise<Contents<Cached> | undefined> {
    if (this.#contents || this.recordsInBlock === 1) return undefined
    const { store } = (await openDatabase()).transaction(this.name)
    const [head, [first]] = await Promise.all([store.get('head'), store.getAll(allNumbers(), 1)])
    if (!head || !first) return undefined
    const records = readRecords<Cached>(first as StoredRecords)
    // Lets the page react to taps before it draws these records.
    await yieldToBrowser()
    return { ...(head as BoxHead), blocks: [{ number: 0, records }] }
  }

  /** Replaces all records. Stored values that aren't in `values` are kept. */
  replace(records: readonly Cached[], values: Readonly<Record<string, string>> = {}): Promise<void> {
    const earlier = this.recordsInBlock > 1 ? (this.#contents?.blocks ?? []) : []
    return this.#change(divideIntoBlocks(earlier, records, this.recordsInBlock), values)
  }

  delete(): Promise<void> {
    this.#contents = nothing
    return this.#write(database => this.#clear(database))
  }

  #change(blocks: readonly Block<Cached>[], values: Readonly<Record<string, string>>): Promise<void> {
    const before = this.#contents
    const contents = { revision: Math.random(), values: { ...before?.values, ...values }, blocks }
    this.#contents = contents
    return this.#write(database => this.#store(database, contents, before))
  }

  /** Reads the box, unless it is in memory and no other window has changed it. */
  async #catchUp() {
    const known = this.#contents
    const database = await openDatabase()
    const found = await this.#read(database, known).catch(async error => {
      if (error instanceof DOMException && error.name === 'AbortError') throw error
      console.error(`${this.name} can't be read and is emptied`, error)
      await this.#clear(database)
      return nothing
    })
    if (this.#contents === known) this.#contents = found
  }

  async #read(database: IDBPDatabase<DatabaseSchema>, known?: Contents<Cached>): Promise<Contents<Cached>> {
    const { store } = database.transaction(this.name)
    const head = (await store.get('head')) as BoxHead | undefined
    const isUnchanged = this.#storedRevision === head?.revision
    this.#storedRevision = head?.revision
    if (known && isUnchanged) return known
    const numbers = (await store.getAllKeys(allNumbers())) as number[]
    const blocks = await Promise.all(
      numbers.map(async number => ({ number, stored: await store.get(number) })),
    )
    const lists = await mapInSlices(blocks, ({ stored }) => readRecords<Cached>(stored as StoredRecords))
    return { ...nothing, ...head, blocks: lists.map((records, at) => ({ number: numbers[at]!, records })) }
  }

  #write(work: (database: IDBPDatabase<DatabaseSchema>) => Promise<void>): Promise<void> {
    this.#waitingWrites++
    const write = this.#lastWrite.then(openDatabase).then(work)
    this.#lastWrite = write
      .catch(() => undefined)
      .then(() => {
        this.#waitingWrites--
      })
    return write
  }

  async #store(
    database: IDBPDatabase<DatabaseSchema>,
    contents: Contents<Cached>,
    before?: Contents<Cached>,
  ) {
    // Lets the page show a changed long list first, since preparing its blocks takes a while.
    if (this.recordsInBlock > 1) await yieldToBrowser()
    const isStored = before && (await this.#storeChanges(database, contents, before))
    if (!isStored) await this.#storeChanges(database, contents)
    this.#storedRevision = contents.revision
  }

  async #clear(database: IDBPDatabase<DatabaseSchema>) {
    await database.clear(this.name)
    this.#storedRevision = undefined
  }

  /** Writes what is new since `before`, or everything. False if another window has replaced `before`. */
  async #storeChanges(
    database: IDBPDatabase<DatabaseSchema>,
    { blocks, revision, values }: Contents<Cached>,
    before?: Contents<Cached>,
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
      // Ten at a time: each pause lets the page react to taps, but costs a round trip to the database.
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
