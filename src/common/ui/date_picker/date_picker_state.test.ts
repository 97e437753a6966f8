import { expect, it } from 'vitest'
import { dateText, dateTimeOf } from '../../formats/dates'
import { DatePickerState } from './date_picker_state'

const written = (day: Date) => dateText(dateTimeOf(day))

it('offers the days from today to the same day five years on, month by month', () => {
  const now = new Date(2028, 1, 29, 23, 59)
  const state = new DatePickerState({
    first: now,
    last: new Date(2033, 1, 29),
    initial: new Date(2028, 2, 30, 23, 59),
  })
  expect(written(state.chosen.value)).toBe('2028-03-30')

  state.turn(-1)
  state.turn(-1)
  const february = state.days.value
  expect(february.indexOf(february.find(day => day)!)).toBe(2)
  expect(february.filter(day => day && state.canChoose(day)).map(day => written(day!))).toEqual([
    '2028-02-29',
  ])

  state.showYear(2033)
  state.turn(1)
  state.turn(1)
  expect(state.days.value.filter(day => day && state.canChoose(day)).map(day => written(day!))).toEqual([
    '2033-03-01',
  ])
  expect(state.canTurn(1)).toBe(false)
})
