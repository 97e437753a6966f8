import type { PrinterData } from '../../../common/receipts/printer_data'

/** Settings that name a printer. The model holds its Bluetooth address. */
export type UsablePrinter = PrinterData & { printer_name: string; printer_model: string }

export function isUsable(settings: PrinterData): settings is UsablePrinter {
  return Boolean(settings.printer_name && settings.printer_model)
}
