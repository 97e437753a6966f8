import { byCode } from '../../../common/api/accounting_client'
import { partners } from '../../../common/api/addresses'

/** Returns true for gateways that identify sections by number and load choices from another address. */
export const hasDynamicForm = (gatewayKey: string) => ['mtb', 'aamarpay'].includes(gatewayKey)

/** Returns the text that identifies a section in requests. The gateways that use its id may send no code. */
export const sectionKey = (gatewayKey: string, code: string, id = 0) =>
  hasDynamicForm(gatewayKey) ? String(id) : code

/** Returns the gateway's addresses. Two parts of the back-end take applications, at different addresses. */
export function applicationUrls(gatewayKey: string) {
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
