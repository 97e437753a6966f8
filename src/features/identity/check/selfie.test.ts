import { expect, it } from 'vitest'
import { Messages } from './messages'
import { isLiveFace, readSelfie } from './selfie'

it.each([
  ['{"status":"success","message":"","data":"data:x"}', true, ''],
  ['{"status":"Success","message":"Nearly","data":""}', false, 'Nearly'],
  ['Failed to find a face', false, 'Failed to find a face'],
  ['{"status":"Failed"}', false, Messages.unableToVerify],
  ['no answer that anybody knows', false, Messages.unableToVerify],
  [undefined, false, Messages.permissionFailedMsg],
])('reads the answer %s of the face capture', (answer, isLive, message) => {
  const selfie = readSelfie(answer)
  expect([isLiveFace(selfie), selfie.message]).toEqual([isLive, message])
})
