type ValidationType = 'none' | 'phoneNumber'

export interface FieldRules {
  isMandatory?: boolean
  /** What a mandatory field says when it is empty. */
  errorText?: string
  validationType?: ValidationType
  /** Takes the place of all rules above. */
  check?: (text: string) => string | undefined
}

/** What is wrong with the text; nothing when it will do. */
export function fieldError(text: string, rules: FieldRules): string | undefined {
  if (rules.check) return rules.check(text)
  if (!text && rules.isMandatory) return rules.errorText ?? ''
  if (rules.validationType === 'phoneNumber' && text.length !== 11) return 'ফোন নাম্বারটি সঠিক নয়'
  return undefined
}
