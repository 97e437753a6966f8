import { expect, it } from 'vitest'
import { fieldError } from './field_error'

const phone = { validationType: 'phoneNumber' } as const
const mandatory = { isMandatory: true, errorText: 'required' }

it.each([
  ['', {}, undefined],
  ['', mandatory, 'required'],
  [' ', mandatory, undefined],
  ['', phone, 'ফোন নাম্বারটি সঠিক নয়'],
  ['', { ...phone, ...mandatory }, 'required'],
  ['0171234567', phone, 'ফোন নাম্বারটি সঠিক নয়'],
  ['01712345678', phone, undefined],
  ['017123456789', phone, 'ফোন নাম্বারটি সঠিক নয়'],
])('checks %j with the rules %j and returns: %s', (text, rules, error) => {
  expect(fieldError(text, rules)).toBe(error)
})
