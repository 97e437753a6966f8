import type { JsonInput } from '../../api/json_text'
import { sendSingleEvent } from './single_event'

/** Sends the analytics events of the identity check. */
export class EventForEKYC {
  logNidEvent(name: string, attributes: { readonly [name: string]: JsonInput }): void {
    void sendSingleEvent('set_ekyc_event', name, attributes)
  }
}
