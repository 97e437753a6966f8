type ValidationType = 'none' | 'phoneNumber'

export interface FieldRules {
  isMandatory?: boolean
  /** The error of a mandatory field that is empty. */
  errorText?: string
  validationType?: ValidationType
  /** Replaces all rules above. Returns the error, or undefined for a valid text. */
  check?: (text: string) => string | undefined
}

/** Returns the error, which may be an empty text. Undefined if the field is valid. */
export function fieldError(text: string, rules: FieldRules): string | undefined {
  if (rules.check) return rules.check(text)
  if (!text && rules.isMandatory) return rules.errorText ?? ''
  if (rules.validationType === 'phoneNumber' && text.length !== 11) return 'ফোন নাম্বারটি সঠিক নয়'
  return undefined
}
