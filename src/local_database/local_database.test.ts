import 'fake-indexeddb/auto'
import { openDB } from 'idb'
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { phone } from '../../tests/played_phone'
import { Product } from '../features/catalogue/data/product'
import { Sale } from '../features/counter/cart/sale'

/** Opens the database as another window, or the next start, would. */
async function openWindow() {
  vi.resetModules()
  const { LocalDatabase } = await import('./local_database')
  const { clearOwnerData } = await import('../app/clear_owner_data')
  const { WaitingSalesBox } = await import('./waiting_sales_box')
  const { openDatabase } = await import('./indexed_db')
  const { PlacedOrders } = await import('./placed_orders')
  const ids = async () => (await LocalDatabase.records('inventoryListBox')).map(product => product.id)
  const time = async () => (await LocalDatabase.readBox('inventoryListBox')).preferences.stock_product_time
  return { LocalDatabase, time, clearOwnerData, WaitingSalesBox, PlacedOrders, openDatabase, ids }
}

function product(id: number, name = `product ${id}`) {
  return Object.assign(new Product(), { id, name })
}

const upTo = (count: number) => Array.from({ length: count }, (_, id) => id)
const broken = Object.assign(product(0), { name: 5 as unknown as string })

beforeEach(() => {
  vi.stubGlobal('indexedDB', new IDBFactory())
  phone.files.clear()
})

describe('the stored catalogue', () => {
  test('returns the latest change at once and after the next start', async () => {
    const { LocalDatabase, ids, time } = await openWindow()
    expect(await ids()).toEqual([])
    const writes = [
      LocalDatabase.replaceBox(
        'inventoryListBox',
        upTo(250).map(id => product(id)),
        { stock_product_time: 'one' },
      ),
      LocalDatabase.replaceBox('inventoryListBox', [product(2), product(1)], { stock_product_time: 'two' }),
    ]
    expect(await ids()).toEqual([2, 1])
    expect(await time()).toBe('two')
    await Promise.all(writes)

    const next = await openWindow()
    expect(await next.ids()).toEqual([2, 1])
    expect(await next.time()).toBe('two')
  })

  test('writes only a few blocks for a few changes', async () => {
    const { LocalDatabase } = await openWindow()
    const list = upTo(1000).map(id => product(id))
    await LocalDatabase.replaceBox('inventoryListBox', list)
    const put = vi.spyOn(IDBObjectStore.prototype, 'put')

    const changed = [product(-2), product(-1), ...list.with(500, product(500, 'changed'))]
    changed.splice(802, 1)
    await LocalDatabase.replaceBox('inventoryListBox', changed)
    expect(put.mock.calls.length).toBeLessThanOrEqual(4)
    put.mockRestore()

    const next = await openWindow()
    expect(await next.LocalDatabase.records('inventoryListBox')).toEqual(changed)
  })

  test('keeps the old records and their time if a replacement fails halfway', async () => {
    const { LocalDatabase, ids } = await openWindow()
    const old = upTo(150).map(id => product(id))
    await LocalDatabase.replaceBox('inventoryListBox', old, { stock_product_time: 'old' })
    const replacement = [...upTo(300).map(id => product(id + 1000)), broken]
    await expect(
      LocalDatabase.replaceBox('inventoryListBox', replacement, { stock_product_time: 'new' }),
    ).rejects.toThrow(TypeError)
    expect(await ids()).toHaveLength(301)

    const next = await openWindow()
    expect(await next.ids()).toEqual(upTo(150))
    expect(await next.time()).toBe('old')

    await LocalDatabase.replaceBox('inventoryListBox', replacement.slice(0, -1))
    expect(await (await openWindow()).ids()).toEqual(await ids())
  })

  test('never mixes the changes of two windows', async () => {
    const one = await openWindow()
    const list = upTo(300).map(id => product(id))
    await one.LocalDatabase.replaceBox('inventoryListBox', list)
    const other = await openWindow()
    await other.LocalDatabase.replaceBox('inventoryListBox', [product(7)], { stock_product_time: 'other' })

    await one.LocalDatabase.replaceBox('inventoryListBox', [product(-1), ...list])
    expect(await other.ids()).toEqual([-1, ...upTo(300)])
  })

  test('is emptied if it can no longer be read', async () => {
    const { LocalDatabase, openDatabase } = await openWindow()
    await LocalDatabase.replaceBox('inventoryListBox', [product(1)], { stock_product_time: 'old' })
    await (await openDatabase()).put('inventoryListBox', { bytes: Uint8Array.of(12), texts: [] }, 0)

    vi.spyOn(console, 'error').mockImplementationOnce(() => undefined)
    const next = await openWindow()
    expect(await next.time()).toBeUndefined()
    expect(await next.ids()).toEqual([])
  })
})

describe('waiting sales', () => {
  const sale = (totalAmount: number) => Object.assign(new Sale(), { totalAmount })
  type Queue = { newest(): Promise<{ sale: Sale | undefined }[]> }
  const totals = async (queue: Queue) => (await queue.newest()).map(({ sale }) => sale?.totalAmount)

  test('are all kept when two windows add, change and send them at the same time', async () => {
    const one = new (await openWindow()).WaitingSalesBox('5')
    const other = new (await openWindow()).WaitingSalesBox('5')
    const live = sale(1)
    const [first, second] = await Promise.all([
      one.add(live),
      other.add(sale(2)),
      one.add(sale(3)),
      Object.assign(live, { totalAmount: 0 }),
    ])
    expect((await totals(other)).sort()).toEqual([1, 2, 3])

    await Promise.all([one.remove(first), other.replace(second, sale(5)), other.add(sale(4))])
    expect(await other.replace(first, sale(10))).toBe(false)
    expect((await totals(one)).sort()).toEqual([3, 4, 5])
  })

  test('keep only the order id from the sales book until the sale is sent again', async () => {
    const queue = new (await openWindow()).WaitingSalesBox('5')
    const lastAttempt = { json: '{}', total: 1, sentAt: 7 }
    const key = await queue.add(Object.assign(sale(1), { lastAttempt }))
    await queue.storeAttempt(key, { ...lastAttempt, orderId: '41', change: { sentAt: 8 } })
    await queue.storeAttempt(key, { ...lastAttempt, givenUpAt: 9 })
    const marked = async () => (await queue.get(key))?.sale?.lastAttempt
    expect(await marked()).toEqual({ ...lastAttempt, orderId: '41', givenUpAt: 9 })
    await queue.storeAttempt(key, { ...lastAttempt, sentAt: 10 })
    expect(await marked()).toEqual({ ...lastAttempt, sentAt: 10 })
  })

  test('belong to one owner, or to all owners if they were made without an id', async () => {
    const { WaitingSalesBox } = await openWindow()
    await new WaitingSalesBox('5').add(sale(5))
    await new WaitingSalesBox().add(sale(1))
    await new WaitingSalesBox('55').add(sale(55))
    expect(await totals(new WaitingSalesBox('5'))).toEqual([1, 5])
    expect(await new WaitingSalesBox('55').count()).toBe(2)
    expect(await totals(new WaitingSalesBox())).toEqual([1])
  })

  test('are restored with their keys after the browser has deleted the database', async () => {
    const queue = new (await openWindow()).WaitingSalesBox('5')
    const lastAttempt = { json: '{}', total: 2, sentAt: 7 }
    const keys = [await queue.add(sale(1)), await queue.add(sale(2)), await queue.add(sale(3))]
    await queue.storeAttempt(keys[1]!, lastAttempt)
    await queue.replace(keys[2]!, sale(4))
    await queue.remove(keys[0]!)
    const left = keys.slice(1).map(key => `waiting_sales/${key}.json`)
    await vi.waitFor(() => expect([...phone.files.keys()]).toEqual(left))

    vi.stubGlobal('indexedDB', new IDBFactory())
    const next = new (await openWindow()).WaitingSalesBox('5')
    expect(await next.newest()).toMatchObject([
      { key: keys[2], sale: { totalAmount: 4, lastAttempt: undefined } },
      { key: keys[1], sale: { totalAmount: 2, lastAttempt } },
    ])
    expect(keys).not.toContain(await next.add(sale(5)))
  })

  test('leave no file copy once sent, even if the module closes or a change is being stored', async () => {
    const queue = new (await openWindow()).WaitingSalesBox('5')
    const { saleCopies } = await import('./file_copies')
    const keys = [await queue.add(sale(1)), await queue.add(sale(2))]
    vi.spyOn(IDBObjectStore.prototype, 'delete').mockImplementationOnce(() => {
      throw new Error('closed')
    })
    await expect(queue.remove(keys[0]!)).rejects.toThrow('closed')
    void queue.storeAttempt(keys[1]!, { json: '{}', total: 2, sentAt: 7 })
    await queue.remove(keys[1]!)
    expect(await saleCopies.all()).toEqual([])
  })

  test('are restored with the placed orders, even if the first attempt was interrupted', async () => {
    const { WaitingSalesBox, PlacedOrders } = await openWindow()
    await new WaitingSalesBox('5').add(sale(1))
    await new PlacedOrders(Promise.resolve('5')).add({ id: 41, sentAt: 7 })
    await vi.waitFor(() => expect(phone.files.size).toBe(2))

    vi.stubGlobal('indexedDB', new IDBFactory())
    const closed = await openWindow()
    const { Capacitor } = globalThis as unknown as { Capacitor: { nativePromise(): Promise<unknown> } }
    const asked = vi.spyOn(Capacitor, 'nativePromise').mockReturnValue(new Promise(() => {}))
    void closed.openDatabase()
    await vi.waitFor(() => expect(asked).toHaveBeenCalled())
    asked.mockRestore()

    const next = await openWindow()
    expect(await totals(new next.WaitingSalesBox('5'))).toEqual([1])
    expect(await new next.PlacedOrders(Promise.resolve('5')).since(0)).toEqual([{ id: 41, sentAt: 7 }])
  })

  test('are kept when the owner’s data is deleted, even if they are unreadable', async () => {
    const { LocalDatabase, WaitingSalesBox, clearOwnerData, openDatabase } = await openWindow()
    const queue = new WaitingSalesBox('5')
    await queue.add(sale(1))
    const unreadable = { box: 'posOfflineOrderBox_5', sale: { bytes: Uint8Array.of(9), texts: [] } }
    await (await openDatabase()).add('sales', unreadable, Date.now() + 1)
    await LocalDatabase.replaceBox('posOrderJourneyBox', [sale(9)])
    await LocalDatabase.replaceBox('inventoryListBox', [product(1)], { stock_product_time: 'old' })

    const next = await openWindow()
    await next.clearOwnerData()
    await clearOwnerData()
    vi.spyOn(console, 'error').mockImplementationOnce(() => undefined)
    expect(await totals(queue)).toEqual([undefined, 1])
    expect(await queue.count()).toBe(2)
    const after = await openWindow()
    expect(await after.ids()).toEqual([])
    expect(await after.time()).toBeUndefined()
    expect(await after.LocalDatabase.records('posOrderJourneyBox')).toEqual([])
  })
})

test('adds the missing stores to the database of an older version', async () => {
  // If you add a store, increase the version too: phones with this version would never get the store.
  const [version, stores] = [
    2,
    ['categoryListBox', 'inventoryListBox', 'placedOrders', 'posOrderJourneyBox', 'sales', 'unitListBox'],
  ]
  const old = await openDB('ledgrin_pos', 1, {
    upgrade(database) {
      for (const name of stores) if (name !== 'unitListBox') database.createObjectStore(name)
    },
  })
  old.close()
  const database = await (await openWindow()).openDatabase()
  expect([database.version, [...database.objectStoreNames]]).toEqual([version, stores])
})
