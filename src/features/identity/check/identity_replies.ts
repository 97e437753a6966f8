import type { JsonFields } from '../../../common/api/json_fields'

/** The data read from the photos of a card. */
export type Card = ReturnType<typeof readCard>
/** The reason why a card was refused. */
export type CardRefusal = ReturnType<typeof readCardRefusal>
export type CardReply = ReturnType<typeof readCardReply>
/** The registered data of the card's holder. */
export type CardHolder = ReturnType<typeof readCardHolder>
export type FaceReply = ReturnType<typeof readFaceReply>

export type Status = 'SUCCESS' | 'PENDING' | 'FAILED'

/** Returns the result of a face verification, which is pending if the request was refused or got no reply. */
export function getStatus({ code, data }: FaceReply): Status {
  if (code >= 200 && code <= 300 && data) return data.status === 'verified' ? 'SUCCESS' : 'PENDING'
  return code >= 400 && code <= 500 ? 'PENDING' : 'FAILED'
}

export function readCardReply(fields: JsonFields) {
  return {
    ...readCommonData(fields),
    data: fields.object('data', readCard),
    error_message: fields.object('error_message', readCardRefusal),
  }
}

export function readHolderReply(fields: JsonFields) {
  return { ...readCommonData(fields), data: fields.object('data', readCardHolder) }
}

export function readFaceReply(fields: JsonFields) {
  return { ...readCommonData(fields), data: fields.object('data', readVerificationData) }
}

function readCommonData(fields: JsonFields) {
  return { code: fields.int('code') ?? 200, message: fields.text('message') }
}

function readCard(fields: JsonFields) {
  return {
    nid_no: fields.text('nid_no'),
    dob: fields.text('dob'),
    applicant_name_ben: fields.text('applicant_name_ben'),
    applicant_name_eng: fields.text('applicant_name_eng'),
    father_name: fields.text('father_name'),
    mother_name: fields.text('mother_name'),
    address: fields.text('address'),
  }
}

function readCardRefusal(fields: JsonFields) {
  return {
    title: fields.text('title'),
    bn: fields.text('bn'),
    /** The phone number of the account that was already opened with this card. */
    existing_no: fields.text('existing_no'),
  }
}

function readCardHolder(fields: JsonFields) {
  return {
    nid_no: fields.text('nid_no'),
    dob: fields.text('dob'),
    name_bn: fields.text('name_bn'),
    name_en: fields.text('name_en'),
    father_name: fields.text('father_name'),
    mother_name: fields.text('mother_name'),
    permanent_address: fields.text('permanent_address'),
  }
}

function readVerificationData(fields: JsonFields) {
  return {
    /** "verified" if the face matches. Any other text counts as pending. */
    status: fields.text('status'),
    title: fields.text('title'),
    message: fields.text('message'),
    remaining_attempt: fields.int('remaining_attempt'),
  }
}
