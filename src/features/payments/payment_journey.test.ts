import type { VNode } from 'preact'
import { beforeEach, expect, it } from 'vitest'
import { phone } from '../../../tests/played_phone'
import { pageStack } from '../../app/page_stack'
import { PaymentJourney } from './payment_journey'

beforeEach(() => {
  for (const entry of [...pageStack.entries.value].reverse()) entry.close()
})

const openPages = () =>
  pageStack.entries.value.map(({ children }) => (children as VNode<{ name?: string }>)?.props?.name)

const landing = 'ScreenDigitalSalesStart'

it.each<[answer: string, first: string, next: string]>([
  ['{}', landing, 'EkycJourney'],
  ['{"status":"ekyc_completed","pgw_status":0}', landing, 'SurveyView'],
  ['{"status":"survey_completed"}', landing, 'ScreenPgwSelectionList'],
  ['{"status":"active","pgw_status":1}', 'ScreenPaymentServiceList', 'ScreenPgwSelectionList'],
])('begins and goes on where the host sees the merchant: %s', async (answer, first, next) => {
  phone.answers = { get_payment_setting_status: answer }
  const journey = new PaymentJourney()
  let hasEnded = false
  const ended = journey.start().then(() => {
    hasEnded = true
  })
  await expect.poll(openPages).toEqual([first])
  void journey.setUp()
  await expect.poll(openPages).toEqual([first, next])
  expect(hasEnded).toBe(false)
  // The first page ends it, whatever lies above.
  pageStack.entries.value[0]!.close()
  await ended
})
