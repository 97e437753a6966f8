import type { JsonFields } from '../api/json_fields'
import { readVideoData, type VideoData } from '../api/training_videos/video_data'

/** The shop's receipt printer, as the back-end keeps it. */
export interface PrinterData {
  partner_id?: number
  printer_model?: string
  printer_name?: string
  /** 1 when receipts print by themselves after a sale. */
  auto_printing?: number
  training_video?: VideoData[]
}

export function readPrinterData(printer: JsonFields): PrinterData {
  return {
    partner_id: printer.int('partner_id'),
    printer_model: printer.text('printer_model'),
    printer_name: printer.text('printer_name'),
    auto_printing: printer.int('auto_printing'),
    training_video: printer.list('training_video', readVideoData),
  }
}
