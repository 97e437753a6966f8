import { JsonFields, JsonKindError } from '../../../common/api/json_fields'
import { Messages } from './messages'

/** What the phone's own face capture has come to. */
export interface Selfie {
  /** "success" when a living face was captured. */
  status: string
  message: string
  /** The picture as a `data:` address; empty when there is none. */
  data: string
}

export function isLiveFace({ status }: Selfie): boolean {
  return status === 'success'
}

/** The capture answers with JSON, or with a plain text that tells how it "Failed". Nothing stands for a refusal. */
export function readSelfie(answer: unknown): Selfie {
  if (answer === undefined) return unverified(Messages.permissionFailedMsg)
  const text = String(answer)
  try {
    const fields = new JsonFields(JSON.parse(text))
    return {
      status: needed(fields, 'status'),
      message: needed(fields, 'message'),
      data: needed(fields, 'data'),
    }
  } catch (error) {
    const isPlainText = !(error instanceof JsonKindError)
    return unverified(isPlainText && text.includes('Failed') ? text : Messages.unableToVerify)
  }
}

function needed(fields: JsonFields, key: string): string {
  const text = fields.text(key)
  if (text === undefined) throw new JsonKindError(key, 'a text')
  return text
}

function unverified(message: string): Selfie {
  return { status: 'unverified', message, data: '' }
}
