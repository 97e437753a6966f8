import { accounting } from '../../../common/api/addresses'
import { ApiClientNew } from '../../../common/api/api_client_new'
import { bookRequest, getFromBook } from './book_request'
import { type EntryListDetailsResponseData, readEntryListDetailsResponseData } from './entry_records'

export class EntryDetailsRepository {
  getEntryListDetails(entryId: number): Promise<EntryListDetailsResponseData> {
    return getFromBook(accounting`entries/${entryId}`, reply =>
      reply.object('data', readEntryListDetailsResponseData),
    )
  }

  async deleteEntry(entryId: number): Promise<void> {
    await bookRequest(() => ApiClientNew.delete(accounting`entries/${entryId}`))
  }
}
