import type { ListPage } from '../../../common/ui/paged'

/**
 * Returns the first item that `matches` accepts, from any page. Stops at a page without new items: a back-end
 * that repeats its last page would otherwise be asked forever.
 */
export async function findInPages<Item>(
  first: Promise<ListPage<Item>>,
  matches: (item: Item) => boolean,
  keyOf: (item: Item) => unknown,
  /** Returns false if no later page can contain the item. `last` is the last item of the current page. */
  mayContinue: (last: Item) => boolean = () => true,
): Promise<Item | undefined> {
  const known = new Set<unknown>()
  for (let page: ListPage<Item> | undefined = await first; page; page = await page.next?.()) {
    const found = page.items.find(matches)
    if (found) return found
    const before = known.size
    for (const item of page.items) known.add(keyOf(item))
    if (known.size === before || !mayContinue(page.items.at(-1)!)) return undefined
  }
  return undefined
}
