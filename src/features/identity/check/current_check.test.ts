import 'fake-indexeddb/auto'
import { beforeEach, expect, it, vi } from 'vitest'
import { Backend } from '../../../../sandbox/backend/backend'
import { makeToken } from '../../../../sandbox/token'
import { phone } from '../../../../tests/played_phone'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { CurrentCheck } from './current_check'
import { Messages } from './messages'

const logEvent = vi.fn()
const config = (token = makeToken(60)) => ({ token, baseUrl: '/api/dev/', logEvent })
const photo = (name: string) => ({ path: '', name, bytes: new Blob(['x']) })
const card = { front: photo('front.jpg'), back: photo('back.jpg') }

const waiting = { isOpen: true, close: () => undefined }

let backend: Backend

beforeEach(() => {
  backend = new Backend()
  vi.stubGlobal('fetch', (url: string, options: RequestInit) =>
    backend.answer(new Request(`http://sandbox${url}`, options), url),
  )
  phone.messages = []
  phone.answers = {
    startFaceVerification: JSON.stringify({
      status: 'success',
      message: '',
      data: 'data:image/jpeg;base64,AAAA',
    }),
  }
  logEvent.mockClear()
  new PlatformConnection().navigateWithoutData('logout_from_app')
})

it('says what is missing, step by step, and sends nothing until all is there', async () => {
  const check = CurrentCheck.begin(config())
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
  await prepare({ path: 'v1/ekyc/nid-ocr-data', body: { code: 409 } })
  await check.readPhotos(card, waiting)
  await pending(Messages.nidVerificationPending)
  await check.readPhotos(card, waiting)
  await pending(Messages.faceVerificationPending)

  await check.captureFace()
  expect(logEvent).not.toHaveBeenCalledWith('receive_error')
  expect(await check.submit(waiting)).toMatchObject({ data: { status: 'verified' } })
  expect(await check.getHolder(waiting)).toMatchObject({ name_en: 'Mst. Rahima Begum' })
})

it('shows what was read from the card when the holder is not registered', async () => {
  const check = CurrentCheck.begin(config())
  await check.readPhotos(card, waiting)
  await prepare({ path: 'v1/ekyc/get-user-data', body: { code: 404 } })
  expect(await check.getHolder(waiting)).toMatchObject({ name_en: 'Mst. Rahima Begum', dob: '1990-03-26' })
})

it('keeps a check that has failed for its owner alone, with the newest token in force', async () => {
  const check = CurrentCheck.begin(config('expired'))
  expect(await check.readPhotos(card, waiting)).toMatchObject({ code: 401 })
  expect(CurrentCheck.begin(config())).toBe(check)
  await check.readPhotos(card, waiting)
  await check.captureFace()
  await prepare({ path: 'v1/ekyc/face-verification', body: { code: 501 } })
  await check.submit(waiting)
  CurrentCheck.end()
  expect(CurrentCheck.controller).toBe(check)

  await check.submit(waiting)
  CurrentCheck.end()
  expect(CurrentCheck.controller).toBeUndefined()
})

it.each([
  ['a logout', () => new PlatformConnection().navigateWithoutData('logout_from_app')],
  ['the clearing of his data', () => new PlatformConnection().clearData()],
])('forgets the card and the face of an owner after %s', async (_, leave) => {
  CurrentCheck.begin(config())
  await leave()
  expect(CurrentCheck.controller).toBeUndefined()
})

it('tells the native half who the owner is before it captures his face', async () => {
  await CurrentCheck.begin(config('first')).captureFace()
  expect(phone.messages.slice(1)).toEqual([
    ['storeJwt', 'first'],
    ['baseUrl', '/api/dev/'],
    ['livelinessEndpoint', 'v1/ekyc/get-liveliness-credentials'],
    ['startFaceVerification'],
  ])
})

it('captures no face without the microphone', async () => {
  const refusal = Object.assign(new Error(), { name: 'NotAllowedError' })
  vi.stubGlobal('navigator', { mediaDevices: { getUserMedia: () => Promise.reject(refusal) } })
  const selfie = await CurrentCheck.begin(config()).captureFace()
  vi.unstubAllGlobals()
  expect(selfie.message).toBe(Messages.permissionFailedMsg)
  expect(logEvent.mock.calls).toEqual([['startLiveliness'], ['permissionDenied'], ['livelinessCancelled']])
})

function prepare(answer: object) {
  const request = new Request('http://sandbox/control/answers', {
    method: 'POST',
    body: JSON.stringify(answer),
  })
  return backend.answer(request, '/control/answers')
}
