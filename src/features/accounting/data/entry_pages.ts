import type { ListPage } from '../../../common/ui/paged'

interface Reply<Entry> {
  list: readonly Entry[] | undefined
  next_url: string | undefined
}

/**
 * Asks for a page of entries. The reply names the address of the next one, of which only the query is taken: so no reply
 * leads the owner's token to another path.
 */
export async function entryPage<Entry>(
  ask: (query: string) => Promise<Reply<Entry>>,
  query = '',
): Promise<ListPage<Entry>> {
  const { list: items = [], next_url = '' } = await ask(query)
  const nextQuery = next_url.replace(/^[^?]*/, '')
  return { items, next: nextQuery ? () => entryPage(ask, nextQuery) : undefined }
}
