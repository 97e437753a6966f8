import { expect, it } from 'vitest'
import { DatePickerState } from './date_picker_state'

it('offers the days of a five-year range month by month, even if February 29 is missing at its end', () => {
  const state = new DatePickerState({
    first: { year: 2028, month: 2, day: 29 },
    last: { year: 2033, month: 2, day: 29 },
    initial: { year: 2028, month: 3, day: 30 },
  })
  expect(state.answer).toEqual({ year: 2028, month: 3, day: 30 })

  state.turn(-1)
  state.turn(-1)
  const february = state.days.value
  expect(february.indexOf(february.find(day => day)!)).toBe(2)
  expect(february.filter(day => day && state.canChoose(day)).map(String)).toEqual([
    expect.stringContaining('Feb 29 2028'),
  ])

  state.showYear(2033)
  state.turn(1)
  state.turn(1)
  expect(state.days.value.filter(day => day && state.canChoose(day)).map(String)).toEqual([
    expect.stringContaining('Mar 01 2033'),
  ])
  expect(state.canTurn(1)).toBe(false)
})
