import type { PrinterSettings } from './printer_settings'

/** Settings with a saved printer. `printer_model` holds the printer's Bluetooth address. */
export type UsablePrinter = PrinterSettings & { printer_name: string; printer_model: string }

export function isUsable(settings: PrinterSettings): settings is UsablePrinter {
  return Boolean(settings.printer_name && settings.printer_model)
}
