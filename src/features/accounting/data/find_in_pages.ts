import type { ListPage } from '../../../common/ui/paged'

/**
 * The first item that fits, on whichever page it stands. Nothing once a page brings none that is new: a back-end that
 * repeats its last page would be asked for ever.
 */
export async function findInPages<Item>(
  first: Promise<ListPage<Item>>,
  fits: (item: Item) => boolean,
  keyOf: (item: Item) => unknown,
  /** Whether it may stand behind the last item of a page. */
  goesOn: (last: Item) => boolean = () => true,
): Promise<Item | undefined> {
  const known = new Set<unknown>()
  for (let page: ListPage<Item> | undefined = await first; page; page = await page.next?.()) {
    const found = page.items.find(fits)
    if (found) return found
    const before = known.size
    for (const item of page.items) known.add(keyOf(item))
    if (known.size === before || !goesOn(page.items.at(-1)!)) return undefined
  }
  return undefined
}
