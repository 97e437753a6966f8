import type { VNode } from 'preact'
import { beforeEach, expect, it, vi } from 'vitest'
import { phone } from '../../../tests/played_phone'
import { pageStack } from '../../app/page_stack'
import { LaunchUtils } from '../../common/host/launch_utils'
import { PaymentJourney } from './payment_journey'

beforeEach(() => {
  pageStack.remove(pageStack.entries.value)
})

const openPages = () =>
  pageStack.entries.value.map(({ children }) => (children as VNode<{ name?: string }>)?.props?.name)

const landing = 'ScreenDigitalSalesStart'

it.each<[answer: string, first: string, next: string]>([
  ['{}', landing, 'EkycJourney'],
  ['{"status":"ekyc_completed","pgw_status":0}', landing, 'SurveyView'],
  ['{"status":"survey_completed"}', landing, 'ScreenPgwSelectionList'],
  ['{"status":"active","pgw_status":1}', 'ScreenPaymentServiceList', 'ScreenPgwSelectionList'],
])('opens the first and the next page for the status %s', async (answer, first, next) => {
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
  // Closing the first page ends the journey, even if other pages are open above it.
  pageStack.entries.value[0]!.close()
  await ended
})

it('opens the information about the services even if the status was not read yet', async () => {
  phone.answers = { get_payment_setting_status: '{"info_link":"https://ledgrin.example/payments"}' }
  const openUrl = vi.spyOn(LaunchUtils, 'openUrl').mockResolvedValue()
  await new PaymentJourney().openInformation()
  expect(openUrl).toHaveBeenCalledWith('https://ledgrin.example/payments')
})
