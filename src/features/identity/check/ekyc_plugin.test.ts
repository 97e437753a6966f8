import 'fake-indexeddb/auto'
import { beforeEach, expect, it, vi } from 'vitest'
import { Backend } from '../../../../sandbox/backend/backend'
import { makeToken } from '../../../../sandbox/token'
import { phone } from '../../../../tests/played_phone'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { EkycPlugin } from './ekyc_plugin'
import { EkycString } from './ekyc_string'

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
  const check = EkycPlugin.buildPlugin(config())
  const pending = async (message: string) =>
    expect(await check.submitData(waiting)).toMatchObject({ code: 500, message })

  await pending(EkycString.nidFrontImageNotFound)
  expect(await check.startOCR({ back: card.back }, waiting)).toMatchObject({
    code: 400,
    message: EkycString.nidFrontImageNotFound,
  })
  expect(await check.startOCR({ front: card.front }, waiting)).toMatchObject({
    message: EkycString.nidBackImageNotFound,
  })
  await prepare({ path: 'v1/ekyc/nid-ocr-data', body: { code: 409 } })
  await check.startOCR(card, waiting)
  await pending(EkycString.nidVerificationPending)
  await check.startOCR(card, waiting)
  await pending(EkycString.faceVerificationPending)

  await check.getLivelinessData()
  expect(logEvent).not.toHaveBeenCalledWith('receive_error')
  expect(await check.submitData(waiting)).toMatchObject({ data: { status: 'verified' } })
  expect(await check.getNidECData(waiting)).toMatchObject({ name_en: 'Mst. Rahima Begum' })
})

it('shows what was read from the card when the holder is not registered', async () => {
  const check = EkycPlugin.buildPlugin(config())
  await check.startOCR(card, waiting)
  await prepare({ path: 'v1/ekyc/get-user-data', body: { code: 404 } })
  expect(await check.getNidECData(waiting)).toMatchObject({ name_en: 'Mst. Rahima Begum', dob: '1990-03-26' })
})

it('keeps a check that has failed for its owner alone, with the newest token in force', async () => {
  const check = EkycPlugin.buildPlugin(config('expired'))
  expect(await check.startOCR(card, waiting)).toMatchObject({ code: 401 })
  expect(EkycPlugin.buildPlugin(config())).toBe(check)
  await check.startOCR(card, waiting)
  await check.getLivelinessData()
  await prepare({ path: 'v1/ekyc/face-verification', body: { code: 501 } })
  await check.submitData(waiting)
  EkycPlugin.clearData()
  expect(EkycPlugin.controller).toBe(check)

  await check.submitData(waiting)
  EkycPlugin.clearData()
  expect(EkycPlugin.controller).toBeUndefined()
})

it.each([
  ['a logout', () => new PlatformConnection().navigateWithoutData('logout_from_app')],
  ['the clearing of his data', () => new PlatformConnection().clearData()],
])('forgets the card and the face of an owner after %s', async (_, leave) => {
  EkycPlugin.buildPlugin(config())
  await leave()
  expect(EkycPlugin.controller).toBeUndefined()
})

it('tells the native half who the owner is before it captures his face', async () => {
  await EkycPlugin.buildPlugin(config('first')).getLivelinessData()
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
  const selfie = await EkycPlugin.buildPlugin(config()).getLivelinessData()
  vi.unstubAllGlobals()
  expect(selfie.message).toBe(EkycString.permissionFailedMsg)
  expect(logEvent.mock.calls).toEqual([['startLiveliness'], ['permissionDenied'], ['livelinessCancelled']])
})

function prepare(answer: object) {
  const request = new Request('http://sandbox/control/answers', {
    method: 'POST',
    body: JSON.stringify(answer),
  })
  return backend.answer(request, '/control/answers')
}
