import { accounting } from '../../../common/api/addresses'
import { ApiClientNew } from '../../../common/api/api_client_new'
import { type NormalResponse, readNormalResponse } from '../../../common/api/normal_response'
import { anyCode, bookRequest, getFromBook } from './book_request'
import { type EntryListDetailsResponseData, readEntryListDetailsResponseData } from './entry_records'

export class EntryDetailsRepository {
  getEntryListDetails(entryId: number): Promise<EntryListDetailsResponseData> {
    return getFromBook(
      accounting`entries/${entryId}`,
      reply => reply.object('data', readEntryListDetailsResponseData),
      anyCode,
    )
  }

  /** The code in the reply is still to be looked at. */
  deleteEntry(entryId: number): Promise<NormalResponse> {
    return bookRequest(
      () => ApiClientNew.delete(accounting`entries/${entryId}`),
      reply => readNormalResponse(reply.json),
      anyCode,
    )
  }
}
