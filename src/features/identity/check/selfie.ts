import { JsonFields, JsonKindError } from '../../../common/api/json_fields'
import { Messages } from './messages'

/** The result of the host's face capture. */
export interface Selfie {
  /** "success" if a living face was captured. */
  status: string
  message: string
  /** The picture as a `data:` address. Empty if there is none. */
  data: string
}

export function isLiveFace({ status }: Selfie): boolean {
  return status === 'success'
}

/**
 * Reads the answer of the face capture: JSON, or a plain text that contains "Failed". Undefined means that
 * the owner has refused the permission.
 */
export function readSelfie(answer: unknown): Selfie {
  if (answer === undefined) return unverified(Messages.permissionFailedMsg)
  const text = String(answer)
  try {
    const fields = new JsonFields(JSON.parse(text))
    return {
      status: requiredText(fields, 'status'),
      message: requiredText(fields, 'message'),
      data: requiredText(fields, 'data'),
    }
  } catch (error) {
    const isPlainText = !(error instanceof JsonKindError)
    return unverified(isPlainText && text.includes('Failed') ? text : Messages.unableToVerify)
  }
}

function requiredText(fields: JsonFields, key: string): string {
  const text = fields.text(key)
  if (text === undefined) throw new JsonKindError(key, 'a text')
  return text
}

function unverified(message: string): Selfie {
  return { status: 'unverified', message, data: '' }
}
