import { pickDate } from '../../../common/ui/date_picker/pick_date'

const first = new Date(1950, 7, 1)
const last = new Date(2101, 0, 1)

/** A day of the book; nothing when the calendar is closed without a choice. */
export const pickBookDate = (initial: Date) => pickDate({ first, last, initial }, 'bn')
