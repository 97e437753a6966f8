import type { JsonInput } from '../../../common/api/json_text'
import { EventForEKYC } from '../../../common/host/analytics/event_for_ekyc'

export type EventAttributes = { readonly [name: string]: JsonInput }

const host = new EventForEKYC()

/** Sends the events of the identity check to the host, with the current and the previous screen. */
export class EventLogger {
  static lastScreenName = ''
  static currentScreenName = ''

  static log(name: string, attributes: EventAttributes = {}) {
    host.logNidEvent(name, {
      medium: EventLogger.lastScreenName,
      source: EventLogger.currentScreenName,
      'partner ID': import.meta.env.VITE_EKYC_PARTNER_ID,
      ...attributes,
    })
  }
}

export const EventParams = {
  medium: 'medium',
  nidSide: 'nid side',
  errorMessage: 'error message',
  livelinessStatus: 'liveliness status',
} as const
