import {
  AllowListInputFormatter,
  type EditingValue,
  type InputFormatter,
  partsOf,
} from '../../../common/ui/form/input_formatters'
import type { FieldDescription } from '../data/field_description'

type Rules = Pick<FieldDescription, 'id' | 'error' | 'mandatory' | 'regex'>

/** What is wrong with an answer; nothing when it will do. The names of some fields bring rules of their own. */
export function answerError({ id, error = 'পূরণ আবশ্যক', mandatory }: Rules, answer: string | undefined) {
  if (answer === undefined) return error
  if (id.includes('email') && !beginsWithEmail.test(answer)) return ' সঠিক ইমেইল দিন'
  if (id.includes('tin_no') && answer && !/^\d{12}$/.test(answer)) return 'সঠিক টিন নাম্বার দিন'
  return mandatory && !answer ? error : undefined
}

const beginsWithEmail = /^[a-zA-Z0-9.!#$%&'*+,\-/=?^_`{|}~]+@[a-zA-Z0-9-]+\.[a-zA-Z]+/
const inEmails = "[a-zA-Z0-9.!#$%&'*+,\\-/=?^_`{|}~@]"
/** The gateways read Latin letters only. */
const inTexts = '[a-zA-Z0-9 ."\'*!@#$%^&(){}:;<>,?/~_+\\-=]'

/** What can be typed into a line. */
export function allowedIn({ id, regex }: Rules): InputFormatter {
  try {
    if (regex) return new PatternFormatter(new RegExp(`^(?:${regex})$`))
  } catch {
    // Not every pattern of the back-end is one here: such a field has none.
  }
  return new AllowListInputFormatter(id.includes('email') ? inEmails : inTexts)
}

/** Refuses an edit that spoils the answer. What only deletes always works: nobody gets stuck on an odd one. */
class PatternFormatter implements InputFormatter {
  constructor(private readonly pattern: RegExp) {}

  formatEditUpdate(before: EditingValue, after: EditingValue): EditingValue {
    const isFine = this.pattern.test(after.text) || partsOf(before.text, after.text).typed === ''
    return isFine ? after : before
  }
}
