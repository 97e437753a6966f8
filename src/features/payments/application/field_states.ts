import { signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import { dateText, dateTimeOf } from '../../../common/formats/dates'
import { pickDate } from '../../../common/ui/date_picker/pick_date'
import type { TextKind } from '../../../common/ui/form/text_kinds'
import type { FieldDescription } from '../data/field_description'
import { answerError, inputFilter } from './answer_rules'
import type { SectionParts } from './section_parts'

/** The state of a text field. Its answer is checked and stored when the section is saved. */
export class TextFieldState {
  readonly text
  readonly formatters
  readonly kind: TextKind
  readonly isSecret

  constructor(readonly item: FieldDescription) {
    this.text = signal(item.data ?? '')
    this.formatters = [inputFilter(item)]
    this.kind = kindOf(item)
    this.isSecret = item.input_type === 'password'
  }

  check = (text: string) => answerError(this.item, text)
}

/** The text kinds of the fields that don't take plain text, by field id. */
const kinds = new Map<string, TextKind>([
  ['monthly_transaction_amount', 'count'],
  ['presentValueOfTotalMonthlyTransaction', 'count'],
  ['presentValueOfMaximumSingleTransaction', 'count'],
  ['presentNoOfTransactions', 'count'],
  ['projectedVolumeOfTotalMonthlyTransaction', 'count'],
  ['projectedValueOfMaximumSingleTransaction', 'count'],
  ['projectedNoOfTransactions', 'count'],
  ['presentPostCode', 'digits'],
  ['permanentPostCode', 'digits'],
  ['nomineePresentPostCode', 'digits'],
  ['nomineePermanentPostCode', 'digits'],
  ['tin_no', 'digits'],
  ['nomineeNid', 'digits'],
  ['bankAccountNumber', 'digits'],
  ['nidOrPassport', 'paper'],
  ['mobile', 'phone'],
  ['nomineePhone', 'phone'],
])

function kindOf({ id }: FieldDescription): TextKind {
  return kinds.get(id) ?? (id.includes('email') ? 'email' : 'text')
}

/** The minimum age in days: 18 years without leap days. */
const daysOfAge = 6570

/** The state of a date field. Its answer is checked and stored when the section is saved. */
export class DateFieldState {
  readonly text

  constructor(
    readonly item: FieldDescription,
    private readonly now = () => new Date(),
  ) {
    this.text = signal(item.data ?? '')
  }

  check = (text: string) => answerError(this.item, text)

  pick = async () => {
    const age = this.item.id.includes('DOB') ? daysOfAge * 24 * 3_600_000 : 0
    const last = dateTimeOf(new Date(this.now().getTime() - age))
    const day = await pickDate({ first: { year: 1950, month: 8, day: 1 }, last, initial: last })
    if (day) this.text.value = dateText(day)
  }
}

/** The state of the field for the division, district and thana, which are chosen one after the other. */
export class LocationState {
  readonly names

  constructor(
    readonly item: FieldDescription,
    private readonly parts: Pick<SectionParts, 'answers' | 'form'>,
  ) {
    const stored = item.data?.split(',').map(name => name.trim()) ?? []
    this.names = (stored.length === 3 ? stored : ['', '', '']).map(name => signal(name))
  }

  pick = async () => {
    const places = await openScreen('DivListView').result
    if (!places) return
    for (const [index, name] of this.names.entries()) name.value = places[index]!.name
    this.parts.form.touch()
    this.parts.answers.enter(this.item, places.map(({ name }) => name).join(','))
  }
}
