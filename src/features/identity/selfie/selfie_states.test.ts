import { beforeEach, expect, it, vi } from 'vitest'
import { phone } from '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { AppConfig } from '../../../common/api/configurations/app_config'
import { FlavorConfiguration } from '../../../common/api/configurations/flavor_configuration'
import { toasts } from '../../../common/ui/toasts/toasts'
import { CurrentCheck } from '../check/current_check'
import { IdentityCheck } from '../check/identity_check'
import { Messages } from '../check/messages'
import type { JourneyResult } from '../screens'
import { SelfieInstructionState } from './selfie_instruction_state'
import { SelfiePreviewState } from './selfie_preview_state'

const liveFace = { status: 'success', message: '', data: 'data:image/jpeg;base64,AAAA' }
const capture = vi.spyOn(IdentityCheck.prototype, 'captureFace')
const opened = () => pageStack.entries.value.length

beforeEach(() => {
  FlavorConfiguration.config = AppConfig.fromData('dev')
  phone.answers = {}
  pageStack.remove(pageStack.entries.value)
  CurrentCheck.begin('')
  capture.mockReset().mockResolvedValue(liveFace)
})

it('takes new selfies until the owner accepts one, and closes with the result of the check', async () => {
  const page = pageStack.push<JourneyResult>(() => null)
  void new SelfieInstructionState(page).goOn()
  for (const [times, result] of [
    [1, 'retake'],
    [2, 'retake'],
    [3, 'pending'],
  ] as const) {
    await vi.waitFor(() => expect([capture.mock.calls.length, opened()]).toEqual([times, 2]))
    pageStack.top.value!.close(result)
  }
  expect(await page.result).toBe('pending')
})

it('opens no preview after the owner has gone back', async () => {
  const page = pageStack.push<JourneyResult>(() => null)
  const captured = new SelfieInstructionState(page).goOn()
  pageStack.back()
  await captured
  expect(opened()).toBe(0)
})

it('keeps the preview open when the selfie can not be submitted', async () => {
  const page = pageStack.push<JourneyResult | 'retake'>(() => null)
  vi.spyOn(IdentityCheck.prototype, 'submit').mockRejectedValue(new Error('no birth date'))
  await new SelfiePreviewState(page).submit()
  expect([page.isOpen, opened()]).toEqual([true, 1])
  expect(toasts.toasts.value.at(-1)?.message).toBe(Messages.unableToVerify)
})
