import '../../../tests/played_phone'
import { expect, it } from 'vitest'
import { dialledNumber } from './launch_utils'

it.each([
  ['+880 1711-000501', '+8801711000501'],
  ['+৮৮০ ১৭১১-০০০৫০১', '+8801711000501'],
  ['01711,000501;', '01711000501'],
  ['01711000501#', '01711000501'],
  ['+', ''],
  [undefined, ''],
])('dials %s as "%s"', (written, dialled) => {
  expect(dialledNumber(written)).toBe(dialled)
})
