import { byCode } from '../../../common/api/accounting_client'
import { partners } from '../../../common/api/addresses'

/** Those of the bank and whoever works as it does: their sections go by number, and their choices lie elsewhere. */
export const hasDynamicForm = (gatewayKey: string) => ['mtb', 'aamarpay'].includes(gatewayKey)

/** Two parts of the back-end take applications. Each has its own paths for the same things. */
export function applicationService(gatewayKey: string) {
  if (hasDynamicForm(gatewayKey)) {
    return {
      checklist: partners`dynamic-form`,
      section: partners`dynamic-form/section`,
      upload: partners`sections/document-upload`,
      apply: partners`${gatewayKey}-apply`,
      judged: {},
    }
  }
  if (['ssl', 'bkash'].includes(gatewayKey)) {
    return {
      checklist: partners`merchant-on-boarding/category-list`,
      section: partners`merchant-on-boarding/category`,
      upload: partners`merchant-on-boarding/document-upload`,
      apply: partners`merchant-on-boarding/apply`,
      judged: byCode,
    }
  }
  throw new Error('this gateway takes no applications here')
}
