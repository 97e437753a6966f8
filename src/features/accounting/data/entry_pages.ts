import type { ListPage } from '../../../common/ui/paged'

interface EntryPage<Entry> {
  list: readonly Entry[] | undefined
  next_url: string | undefined
}

/** Asks for a page of entries, which names the address of the next one. */
export async function entryPage<Entry>(
  ask: (nextUrl?: string) => Promise<EntryPage<Entry>>,
  nextUrl?: string,
): Promise<ListPage<Entry>> {
  const { list: items = [], next_url } = await ask(nextUrl)
  return { items, next: next_url ? () => entryPage(ask, next_url) : undefined }
}
