import 'fake-indexeddb/auto'
import { beforeEach, expect, it, vi } from 'vitest'
import { makeToken } from '../../../../sandbox/token'
import { playBackend } from '../../../../tests/played_backend'
import { phone } from '../../../../tests/played_phone'
import { StoredToken } from '../../../common/api/stored_token'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { EventLogger } from '../parts/event_logger'
import { CurrentCheck } from './current_check'
import { Messages } from './messages'

const photo = (name: string) => ({ path: '', name, bytes: new Blob(['x']) })
const card = { front: photo('front.jpg'), back: photo('back.jpg') }
const liveFace = { status: 'success', message: '', data: 'data:image/jpeg;base64,AAAA' }

const waiting = { isOpen: true, close: () => undefined }

let backend: ReturnType<typeof playBackend>
const logged = vi.spyOn(EventLogger, 'log')

beforeEach(async () => {
  backend = playBackend()
  phone.answers.startFaceVerification = JSON.stringify(liveFace)
  await new PlatformConnection().sendSignal('logout_from_app')
  logged.mockClear()
})

it('names the missing step, and sends nothing until all steps are done', async () => {
  const check = CurrentCheck.begin('')
  const pending = async (message: string) =>
    expect(await check.submit(waiting)).toMatchObject({ code: 500, message })

  await pending(Messages.nidFrontImageNotFound)
  expect(await check.readPhotos({ back: card.back }, waiting)).toMatchObject({
    code: 400,
    message: Messages.nidFrontImageNotFound,
  })
  expect(await check.readPhotos({ front: card.front }, waiting)).toMatchObject({
    message: Messages.nidBackImageNotFound,
  })
  await backend.answer({ path: 'v1/ekyc/nid-ocr-data', body: { code: 409 } })
  await check.readPhotos(card, waiting)
  await pending(Messages.nidVerificationPending)
  await check.readPhotos(card, waiting)
  await pending(Messages.faceVerificationPending)

  await check.captureFace()
  expect(logged).not.toHaveBeenCalledWith('receive_error')
  expect(await check.submit(waiting)).toMatchObject({ data: { status: 'verified' } })
  expect(await check.getHolder(waiting)).toMatchObject({ name_en: 'Mst. Rahima Begum' })
})

it('returns the data read from the card when the holder is not registered', async () => {
  const check = CurrentCheck.begin('')
  await check.readPhotos(card, waiting)
  await backend.answer({ path: 'v1/ekyc/get-user-data', body: { code: 404 } })
  expect(await check.getHolder(waiting)).toMatchObject({ name_en: 'Mst. Rahima Begum', dob: '1990-03-26' })
})

it('keeps a failed check for another attempt, and drops a successful one', async () => {
  const check = CurrentCheck.begin('')
  expect(CurrentCheck.begin('')).toBe(check)
  await check.readPhotos(card, waiting)
  await check.captureFace()
  await backend.answer({ path: 'v1/ekyc/face-verification', body: { code: 501 } })
  await check.submit(waiting)
  CurrentCheck.end()
  expect(CurrentCheck.get()).toBe(check)

  await check.submit(waiting)
  CurrentCheck.end()
  expect(CurrentCheck.get()).toBeUndefined()
})

it.each([
  ['a logout', () => new PlatformConnection().sendSignal('logout_from_app')],
  ['clearing the data', () => new PlatformConnection().clearData()],
])('drops the card and the face of an owner after %s', async (_, leave) => {
  CurrentCheck.begin('')
  await leave()
  expect(CurrentCheck.get()).toBeUndefined()
})

it('renews an expired token before a request and before the face capture', async () => {
  phone.answers.get_jwt = makeToken(-60)
  phone.answers.update_jwt = (token: string) => {
    phone.answers.get_jwt = token
  }
  const check = CurrentCheck.begin('')
  expect(await check.readPhotos(card, waiting)).toMatchObject({ code: 200 })

  phone.answers.get_jwt = makeToken(-60)
  phone.messages = []
  expect(await check.captureFace()).toEqual(liveFace)
  const toCapture = phone.messages.filter(([name]) => ['storeJwt', 'startFaceVerification'].includes(name))
  expect(toCapture).toEqual([['storeJwt', phone.answers.get_jwt], ['startFaceVerification']])
  expect(StoredToken.isValid(String(phone.answers.get_jwt))).toBe(true)
})

it('sends the token and the addresses of the back-end to the face capture', async () => {
  phone.messages = []
  CurrentCheck.begin('first')
  const messages = [
    ['storeJwt', 'first'],
    ['baseUrl', import.meta.env.VITE_DEV_URL],
    ['livelinessEndpoint', 'v1/ekyc/get-liveliness-credentials'],
  ]
  await vi.waitFor(() => expect(phone.messages).toEqual(messages))
})

it('captures no face without permission to use the microphone', async () => {
  const refusal = Object.assign(new Error(), { name: 'NotAllowedError' })
  vi.stubGlobal('navigator', { mediaDevices: { getUserMedia: () => Promise.reject(refusal) } })
  const selfie = await CurrentCheck.begin('').captureFace()
  vi.unstubAllGlobals()
  expect(selfie.message).toBe(Messages.permissionFailedMsg)
  expect(logged.mock.calls).toEqual([['startLiveliness'], ['permissionDenied'], ['livelinessCancelled']])
})
