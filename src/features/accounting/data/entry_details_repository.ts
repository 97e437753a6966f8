/*
 * Loads and deletes single entries of the books, each addressed by its id under `entries/`. Both
 * requests accept the codes in `anyCode`, so a 403 reaches the reading function just as a 200
 * does.
 */
import { AccountingClient } from '../../../common/api/accounting_client'
import { accounting } from '../../../common/api/addresses'
import { type Envelope, readEnvelope } from '../../../common/api/envelope'
import { anyCode, bookRequest, getFromBook } from './book_request'
import { type EntryListDetailsResponseData, readEntryListDetailsResponseData } from './entry_records'

export class EntryDetailsRepository {
  getEntryListDetails(entryId: number): Promise<EntryListDetailsResponseData> {
    // Only what is read from `data` is returned, so the reply's code doesn't reach the caller.
    return getFromBook(
      accounting`entries/${entryId}`,
      reply => reply.object('data', readEntryListDetailsResponseData),
      anyCode,
    )
  }

  /** The code in the reply is still to be looked at. */
  deleteEntry(entryId: number): Promise<Envelope> {
    return bookRequest(
      () => AccountingClient.delete(accounting`entries/${entryId}`),
      reply => readEnvelope(reply.json),
      anyCode,
    )
  }
}
