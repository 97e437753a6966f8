import type { JsonInput } from '../../../common/api/json_text'

export type EventAttributes = { readonly [name: string]: JsonInput }

/** What the identity check needs from the module around it. */
export interface EkycConfig {
  /** The owner's access token; empty when there is none. */
  token: string
  /** Of the API service, with a slash at the end. */
  baseUrl: string
  logEvent: (name: string, attributes?: EventAttributes) => void
}
