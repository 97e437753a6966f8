import type { Day } from '../../../common/formats/dates'
import { pickDate } from '../../../common/ui/date_picker/pick_date'

const first = { year: 1950, month: 8, day: 1 }
const last = { year: 2101, month: 1, day: 1 }

/** Opens a calendar. Resolves with the chosen day, or with undefined if it is closed without a choice. */
export const pickBookDate = (initial: Day) => pickDate({ first, last, initial }, 'bn')
