import { inputFilter } from '../../../common/ui/form/input_filter'
import {
  AllowListInputFormatter,
  type EditingValue,
  type InputFormatter,
} from '../../../common/ui/form/input_formatters'
import type { FormItems } from '../data/form_items'

type Rules = Pick<FormItems, 'id' | 'error' | 'mandatory' | 'regex'>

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
export function answerFilter(item: Rules) {
  return inputFilter(new SparingInputFormatter(allowedIn(item)))
}

export function allowedIn({ id, regex }: Rules): InputFormatter {
  try {
    if (regex) return new AllowListInputFormatter(`${regex}$`)
  } catch {
    // Not every pattern of the back-end is one here: such a field has none.
  }
  return new AllowListInputFormatter(id.includes('email') ? inEmails : inTexts)
}

/**
 * Refuses an edit with which text would go that stood there before. What only deletes always works: an answer that was
 * there from the start may hold what can't be typed, such as a name in Bengali.
 */
export class SparingInputFormatter implements InputFormatter {
  constructor(private readonly allowed: InputFormatter) {}

  formatEditUpdate(before: EditingValue, after: EditingValue): EditingValue {
    const [head, tail] = untouched(before.text, after.text)
    if (head.length + tail.length === after.text.length) return after
    const taken = this.allowed.formatEditUpdate(before, after)
    const { text } = taken
    const isSpared = text.length >= head.length + tail.length && text.startsWith(head) && text.endsWith(tail)
    return isSpared ? taken : before
  }
}

/** The beginning and the end that an edit has left alone. */
function untouched(before: string, after: string): [head: string, tail: string] {
  const shorter = Math.min(before.length, after.length)
  let head = 0
  while (head < shorter && before[head] === after[head]) head += 1
  let tail = 0
  while (tail < shorter - head && before.at(-1 - tail) === after.at(-1 - tail)) tail += 1
  return [after.slice(0, head), after.slice(after.length - tail)]
}
