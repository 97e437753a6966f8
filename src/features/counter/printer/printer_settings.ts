import type { JsonFields } from '../../../common/api/json_fields'
import { readVideoData } from '../../../common/api/training_videos/video_data'

export type PrinterSettings = Partial<ReturnType<typeof readPrinterSettings>>

/** The shop's receipt printer, as the back-end keeps it. */
export const readPrinterSettings = (printer: JsonFields) => ({
  printer_model: printer.text('printer_model'),
  printer_name: printer.text('printer_name'),
  /** 1 when receipts print by themselves after a sale. */
  auto_printing: printer.int('auto_printing'),
  training_video: printer.list('training_video', readVideoData),
})
