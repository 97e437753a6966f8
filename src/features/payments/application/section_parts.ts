import type { Handle } from '../../../app/page_stack'
import type { FieldForm } from '../../../common/ui/form/field_form'
import type { SectionReference } from '../data/section_repository'
import type { PaymentFailures } from '../parts/payment_failures'
import type { Answers } from './answers'

/** What all fields of a section share. */
export interface SectionParts {
  page: Pick<Handle, 'isOpen'>
  reference: SectionReference
  answers: Answers
  form: FieldForm
  failures: PaymentFailures
  /** True if drop-down fields have default answers, see `hasDynamicForm`. */
  isDynamicForm: boolean
}
