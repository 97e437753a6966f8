import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { ApiFailure } from '../../../common/api/api_failure'
import { DialogEnum } from '../../../common/ui/dialogs/dialog_enum'
import { ApplicationRepository } from '../data/application_repository'
import { OneTimeCodeRepository } from '../data/one_time_code_repository'
import { OneTimeCodeState } from './one_time_code_state'

const requestCode = vi.spyOn(OneTimeCodeRepository.prototype, 'requestCode')
const getMobileNumber = vi.spyOn(OneTimeCodeRepository.prototype, 'getMobileNumber')

beforeEach(() => {
  vi.useFakeTimers()
  getMobileNumber.mockReset().mockResolvedValue('01711000501')
  requestCode.mockReset().mockResolvedValue('R1')
})
afterEach(() => void vi.useRealTimers())

function open() {
  const page = pageStack.push(() => null)
  const state = new OneTimeCodeState(page, 'mtb')
  void state.resend()
  return { page, state }
}

it('offers another code after the countdown, even if timers pause, and at most three codes', async () => {
  const { page, state } = open()
  expect(state.resendLabel.value).toBeUndefined()
  await vi.advanceTimersByTimeAsync(1000)
  expect(state.resendLabel.value).toBe('পুনরায় পাঠান 30s পর')
  await state.resend()
  expect(requestCode).toHaveBeenCalledTimes(1)

  vi.setSystemTime(Date.now() + 60_000)
  await vi.advanceTimersByTimeAsync(1000)
  expect(state.resendLabel.value).toBe('পুনরায় পাঠান(2 বার)')

  for (const left of ['পুনরায় পাঠান(1 বার)', 'পুনরায় পাঠান']) {
    void state.resend()
    await vi.advanceTimersByTimeAsync(32_000)
    expect(state.resendLabel.value).toBe(left)
  }
  void state.resend()
  expect(requestCode).toHaveBeenCalledTimes(3)
  expect(pageStack.top.value!.dialog.label).toBe(DialogEnum.otpAttemptsExceeded.title)
  page.close()
})

it('shows no code as sent after a failure, and requests code and number again at the next tap', async () => {
  requestCode.mockRejectedValueOnce(new ApiFailure('The bank is closed'))
  getMobileNumber.mockRejectedValueOnce(new ApiFailure('The bank is closed'))
  const { page, state } = open()
  await vi.advanceTimersByTimeAsync(0)
  expect([state.isSent.value, state.resendLabel.value]).toEqual([false, 'পুনরায় পাঠান(3 বার)'])
  await state.resend()
  expect([state.isSent.value, state.mobileNumber.value]).toEqual([true, '01711000501'])
  page.close()
})

it('sends a code of six digits with its reference, but no shorter code', async () => {
  const apply = vi.spyOn(ApplicationRepository.prototype, 'apply').mockResolvedValue({})
  const { state } = open()
  await vi.advanceTimersByTimeAsync(0)
  state.enter('123 45')
  void state.verify()
  void state.verify()
  expect([state.refusals.value, apply.mock.calls.length]).toEqual([2, 0])
  state.enter('123 4567')
  expect([state.refusals.value, state.code.value]).toEqual([0, '123456'])
  state.enter('১২৩৪৫৬')
  expect(state.code.value).toBe('123456')
  state.enter('123456654321', '654321')
  expect(state.code.value).toBe('654321')
  state.enter('123456')
  void state.verify()
  void state.verify()
  expect(apply.mock.calls).toEqual([['mtb', { otp: '123456', reference: 'R1' }]])
})

it.each(['reply', 'failure'])('ignores a late %s if the owner has requested another code', async late => {
  const apply = vi.spyOn(ApplicationRepository.prototype, 'apply').mockResolvedValue({})
  requestCode.mockImplementationOnce(async () => {
    await new Promise(resolve => setTimeout(resolve, 35_000))
    if (late === 'failure') throw new ApiFailure('The bank is closed')
    return 'R0'
  })
  const { page, state } = open()
  await vi.advanceTimersByTimeAsync(32_000)
  await state.resend()
  await vi.advanceTimersByTimeAsync(5000)
  expect(pageStack.top.value).toBe(page)
  state.enter('123456')
  void state.verify()
  expect(apply).toHaveBeenLastCalledWith('mtb', { otp: '123456', reference: 'R1' })
})

it('uses the late reply to the first request if the request for another code fails', async () => {
  const apply = vi.spyOn(ApplicationRepository.prototype, 'apply').mockResolvedValue({})
  requestCode
    .mockImplementationOnce(() => new Promise(resolve => setTimeout(resolve, 35_000, 'R0')))
    .mockRejectedValueOnce(new ApiFailure('The bank is closed'))
  const { state } = open()
  await vi.advanceTimersByTimeAsync(32_000)
  await state.resend()
  await vi.advanceTimersByTimeAsync(5000)
  state.enter('123456')
  void state.verify()
  expect(apply).toHaveBeenLastCalledWith('mtb', { otp: '123456', reference: 'R0' })
})

it('replaces a refused or outdated code at the next digit, unless the owner corrects it', async () => {
  vi.spyOn(ApplicationRepository.prototype, 'apply').mockRejectedValue(new ApiFailure('Wrong code'))
  const { page, state } = open()
  const type = (digit: string) => state.enter(state.code.peek() + digit, digit)
  const refuse = async () => {
    state.enter('123450', '123450')
    const tried = state.verify()
    await vi.advanceTimersByTimeAsync(1000)
    await tried
  }
  await refuse()
  type('৬')
  type('5')
  expect(state.code.value).toBe('65')

  await refuse()
  state.enter('12345')
  type('6')
  expect(state.code.value).toBe('123456')

  await vi.advanceTimersByTimeAsync(32_000)
  await state.resend()
  type('7')
  expect(state.code.value).toBe('7')
  page.close()
})
