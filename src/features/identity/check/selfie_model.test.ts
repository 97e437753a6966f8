import { expect, it } from 'vitest'
import { EkycString } from './ekyc_string'
import { isLiveFace, readSelfieModel } from './selfie_model'

it.each([
  ['{"status":"success","message":"","data":"data:x"}', true, ''],
  ['{"status":"Success","message":"Nearly","data":""}', false, 'Nearly'],
  ['Failed to find a face', false, 'Failed to find a face'],
  ['{"status":"Failed"}', false, EkycString.unableToVerify],
  ['no answer that anybody knows', false, EkycString.unableToVerify],
  [undefined, false, EkycString.permissionFailedMsg],
])('reads the answer %s of the face capture', (answer, isLive, message) => {
  const selfie = readSelfieModel(answer)
  expect([isLiveFace(selfie), selfie.message]).toEqual([isLive, message])
})
