import { byCode } from '../../../common/api/accounting_client'
import { partners } from '../../../common/api/addresses'

/** Two parts of the back-end take applications. Each has its own paths for the same things. */
export function applicationService(gatewayKey: string) {
  switch (gatewayKey) {
    case 'ssl':
    case 'bkash':
      return {
        checklist: partners`merchant-on-boarding/category-list`,
        section: partners`merchant-on-boarding/category`,
        upload: partners`merchant-on-boarding/document-upload`,
        apply: partners`merchant-on-boarding/apply`,
        judged: byCode,
      }
    case 'mtb':
    case 'aamarpay':
      return {
        checklist: partners`dynamic-form`,
        section: partners`dynamic-form/section`,
        upload: partners`sections/document-upload`,
        apply: partners`${gatewayKey}-apply`,
        judged: {},
      }
    default:
      throw new Error('this gateway takes no applications here')
  }
}
