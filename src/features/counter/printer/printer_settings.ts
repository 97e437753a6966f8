import type { JsonFields } from '../../../common/api/json_fields'
import { readVideoData } from '../../../common/api/training_videos/video_data'

export type PrinterSettings = Partial<ReturnType<typeof readPrinterSettings>>

/** Reads the settings of the shop's receipt printer. */
export const readPrinterSettings = (printer: JsonFields) => ({
  printer_model: printer.text('printer_model'),
  printer_name: printer.text('printer_name'),
  /** 1 if receipts are printed automatically after a sale. */
  auto_printing: printer.int('auto_printing'),
  training_video: printer.list('training_video', readVideoData),
})
