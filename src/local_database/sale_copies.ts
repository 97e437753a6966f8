import { appFiles } from '../platform/app_files'
import type { StoredSale } from './object_store'

const folder = 'waiting_sales'
let lastChange: Promise<unknown> = Promise.resolve()

/**
 * The waiting sales once more, in files of the app. The browser throws its whole database away when the phone's storage
 * runs short or a crash has broken it, and a sale that nobody has sent lies nowhere else. The database is what counts as
 * long as it stands: nobody waits for a copy, and one that fails is no reason to stop.
 */
export const saleCopies = {
  keep(key: number, { sale, ...rest }: StoredSale) {
    const text = JSON.stringify({ ...rest, sale: { ...sale, bytes: [...sale.bytes] } })
    inTurn(() => appFiles.write(`${folder}/${key}`, text))
  },

  delete(key: number) {
    inTurn(() => appFiles.delete(`${folder}/${key}`))
  },

  async all(): Promise<[key: number, StoredSale][]> {
    const copies = await Promise.all((await appFiles.namesIn(folder)).map(readCopy))
    return copies.filter(copy => copy !== undefined)
  },
}

/** One that can't be read keeps no other one back. */
async function readCopy(name: string): Promise<[key: number, StoredSale] | undefined> {
  try {
    const { sale, ...rest } = JSON.parse(await appFiles.read(`${folder}/${name}`))
    return [Number(name), { ...rest, sale: { ...sale, bytes: Uint8Array.from(sale.bytes) } }]
  } catch (error) {
    console.error('the copy of a waiting sale cannot be read', error)
    return undefined
  }
}

/** A late change would bring a sale back that was sent. */
function inTurn(change: () => Promise<void>) {
  lastChange = lastChange.then(change).catch(console.error)
}
