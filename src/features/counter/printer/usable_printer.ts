import type { PrinterSettings } from './printer_settings'

/** Settings that name a printer. The model holds its Bluetooth address. */
export type UsablePrinter = PrinterSettings & { printer_name: string; printer_model: string }

export function isUsable(settings: PrinterSettings): settings is UsablePrinter {
  return Boolean(settings.printer_name && settings.printer_model)
}
