import type { ListPage } from '../../../common/ui/paged'

interface Reply<Entry> {
  list: readonly Entry[] | undefined
  next_url: string | undefined
}

/**
 * Requests a page of entries. Only the query of `next_url`, the address of the next page, is used, so that no
 * reply can direct the owner's token to another path.
 */
export async function entryPage<Entry>(
  ask: (query: string) => Promise<Reply<Entry>>,
  query = '',
): Promise<ListPage<Entry>> {
  const { list: items = [], next_url = '' } = await ask(query)
  const nextQuery = next_url.replace(/^[^?]*/, '')
  return { items, next: nextQuery ? () => entryPage(ask, nextQuery) : undefined }
}
