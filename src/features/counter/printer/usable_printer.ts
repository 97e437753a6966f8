import type { PrinterSettings } from './printer_settings'

/** Settings with a saved printer. `printer_model` holds the printer's Bluetooth address. */
export type SavedPrinter = PrinterSettings & { printer_name: string; printer_model: string }

export function isUsable(settings: PrinterSettings): settings is SavedPrinter {
  return Boolean(settings.printer_name && settings.printer_model)
}
