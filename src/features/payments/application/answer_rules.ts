import {
  AllowListInputFormatter,
  type EditingValue,
  type InputFormatter,
  partsOf,
} from '../../../common/ui/form/input_formatters'
import type { FieldDescription } from '../data/field_description'

type Rules = Pick<FieldDescription, 'id' | 'error' | 'mandatory' | 'regex'>

/** Returns what is wrong with an answer, or undefined. Email and tax number fields have their own rules. */
export function answerError({ id, error = 'পূরণ আবশ্যক', mandatory }: Rules, answer: string | undefined) {
  if (answer === undefined) return error
  if (id.includes('email') && !beginsWithEmail.test(answer)) return ' সঠিক ইমেইল দিন'
  if (id.includes('tin_no') && answer && !/^\d{12}$/.test(answer)) return 'সঠিক টিন নাম্বার দিন'
  return mandatory && !answer ? error : undefined
}

const beginsWithEmail = /^[a-zA-Z0-9.!#$%&'*+,\-/=?^_`{|}~]+@[a-zA-Z0-9-]+\.[a-zA-Z]+/
const inEmails = "[a-zA-Z0-9.!#$%&'*+,\\-/=?^_`{|}~@]"
/** The gateways only accept Latin letters. */
const inTexts = '[a-zA-Z0-9 ."\'*!@#$%^&(){}:;<>,?/~_+\\-=]'

/** Returns the filter for the text that is typed into a field. */
export function inputFilter({ id, regex }: Rules): InputFormatter {
  try {
    if (regex) return new PatternFormatter(new RegExp(`^(?:${regex})$`))
  } catch {
    // The browser can't read every pattern of the back-end. Such a field is filtered as if it had none.
  }
  return new AllowListInputFormatter(id.includes('email') ? inEmails : inTexts)
}

/** Refuses an edit that breaks the pattern. Deleting always works, so that an invalid text can be removed. */
class PatternFormatter implements InputFormatter {
  constructor(private readonly pattern: RegExp) {}

  formatEditUpdate(before: EditingValue, after: EditingValue): EditingValue {
    const isFine = this.pattern.test(after.text) || partsOf(before.text, after.text).typed === ''
    return isFine ? after : before
  }
}
