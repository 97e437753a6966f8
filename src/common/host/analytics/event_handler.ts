import { type JsonInput, toJsonText } from '../../api/json_text'
import { PlatformConnection } from '../platform_connection'

export type AccountingEvent = { readonly [name: string]: JsonInput }

/** Events of the accounting screens. They go out as the screen made them, whatever their name. */
export class EventHandler {
  /** The accounting screen that the user comes from; the next event names it as its medium. */
  static lastClassName = ''

  static readonly dashboardEventData = sendValuesToNative
  static readonly accountExpenseReportList = sendValuesToNative
  static readonly categoryWiseRecord = sendValuesToNative
  static readonly addNewAccountEventData = sendValuesToNative
  static readonly specificEntryListEventData = sendValuesToNative
  static readonly entryDetailsEventData = sendValuesToNative
  static readonly accountListEventData = sendValuesToNative
  static readonly categoryListEventData = sendValuesToNative
  static readonly accountDetailsEventData = sendValuesToNative
  static readonly entryListEventData = sendValuesToNative
  static readonly transferEntryEventData = sendValuesToNative
  static readonly expenseEntryEventData = sendValuesToNative
  static readonly incomeEntryEventData = sendValuesToNative
}

function sendValuesToNative(event: AccountingEvent): Promise<void> {
  return new PlatformConnection().navigateWithData('set_clevertap_event', toJsonText(event))
}
