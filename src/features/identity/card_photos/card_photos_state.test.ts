import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { phone } from '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { AppConfig } from '../../../common/api/configurations/app_config'
import { FlavorConfiguration } from '../../../common/api/configurations/flavor_configuration'
import { IdentityCheck, type Side } from '../check/identity_check'
import type { CheckOutcome, PreviewResult } from '../screens'
import { CardPhotosState } from './card_photos_state'

const takePhoto = vi.spyOn(IdentityCheck.prototype, 'takePhoto')
let state: CardPhotosState

beforeEach(() => {
  FlavorConfiguration.config = AppConfig.fromData('dev')
  phone.answers = { get_jwt: 'token' }
  pageStack.remove(pageStack.entries.value)
  state = new CardPhotosState(pageStack.push<CheckOutcome>(() => null))
})

afterEach(() => state.dispose())

/** Taps a slot. Each of `photos` has a name and the owner's decision; without a name, no photo is taken. */
async function capture(side: Side, ...photos: [name: string | undefined, said?: PreviewResult][]) {
  takePhoto.mockReset()
  for (const [name] of photos) {
    takePhoto.mockResolvedValueOnce(name ? { path: '', name, bytes: new Blob() } : undefined)
  }
  const captured = state.captureImage(side)
  for (const [name, said] of photos) {
    if (!name) continue
    await vi.waitFor(() => expect(pageStack.entries.value).toHaveLength(2))
    pageStack.top.value!.close(said)
  }
  await captured
  expect(pageStack.entries.value).toHaveLength(1)
  return takePhoto.mock.calls.map(([taken]) => taken)
}

const inSlots = () => [state.photos.FRONT.value?.name, state.photos.BACK.value?.name]

it('continues with the missing side by itself, and asks before going back loses the photos', async () => {
  expect(await capture('BACK', ['back', 'validate'], ['front', 'validate'])).toEqual(['BACK', 'FRONT'])
  expect(inSlots()).toEqual(['front', 'back'])
  expect(state.canContinue.value).toBe(true)
  pageStack.back()
  expect(pageStack.top.value!.kind).toBe('dialog')
})

it('sends the photos that are shown, never a rejected one', async () => {
  await capture('FRONT', ['first', 'return'])
  expect(await capture('FRONT', ['rejected', 'retake'], [undefined])).toEqual(['FRONT', 'FRONT'])
  await capture('BACK', ['back', 'validate'])
  const read = vi.spyOn(IdentityCheck.prototype, 'readPhotos').mockResolvedValue({ code: 400 } as never)
  await state.goOn()
  const [images] = read.mock.calls[0]!
  expect([images.front?.name, images.back?.name]).toEqual(['first', 'back'])
  expect(inSlots()).toEqual(['first', 'back'])
})

it('ignores taps while the camera is opening, and opens no camera after the owner has left', async () => {
  takePhoto.mockReset().mockResolvedValue(undefined)
  await Promise.all([state.captureImage('FRONT'), state.captureImage('BACK')])
  expect(takePhoto).toHaveBeenCalledTimes(1)

  const late = state.captureImage('FRONT')
  pageStack.back()
  await late
  expect(takePhoto).toHaveBeenCalledTimes(1)
})

it('sends the event of the screen each time the module becomes visible, until the check ends', async () => {
  const seen = () =>
    phone.messages.filter(([, event]) => String(event).includes('view_nid_picture_upload')).length
  const before = seen()
  document.dispatchEvent(new Event('visibilitychange'))
  await vi.waitFor(() => expect(seen()).toBe(before + 1))
  state.dispose()
  document.dispatchEvent(new Event('visibilitychange'))
  await new Promise(resolve => setTimeout(resolve))
  expect(seen()).toBe(before + 1)
})
