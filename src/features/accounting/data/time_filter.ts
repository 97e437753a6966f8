import { accounting } from '../../../common/api/addresses'
import type { JsonFields } from '../../../common/api/json_fields'
import { getFromBookBn } from './book_request'

export type TimeFilterData = ReturnType<typeof readTimeFilterData>

/** Reads a period that the back-end offers by name. Its dates are sent back unchanged. */
const readTimeFilterData = (filter: JsonFields) => ({
  title: filter.text('title') ?? '',
  start_date: filter.text('start_date') ?? '',
  end_date: filter.text('end_date') ?? '',
})

export function getTimeFilters(): Promise<TimeFilterData[]> {
  return getFromBookBn(accounting`home/time-filter`, reply => reply.list('data', readTimeFilterData))
}
