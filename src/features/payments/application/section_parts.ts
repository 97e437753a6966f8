import type { Handle } from '../../../app/page_stack'
import type { SectionReference } from '../data/section_repository'
import type { PaymentFailures } from '../parts/payment_failures'
import type { Answers } from './answers'

/** What the fields of one section have in common. */
export interface SectionParts {
  page: Handle<true>
  reference: SectionReference
  answers: Answers
  failures: PaymentFailures
  /** "mtb" and "aamarpay" have lists of their own, and answers for a merchant who gives none. */
  isMtb: boolean
}
