import type { JsonFields } from '../../../common/api/json_fields'

/** The card as it was read from its photos. */
export type Card = ReturnType<typeof readCard>
/** Why a card was refused. */
export type CardRefusal = ReturnType<typeof readCardRefusal>
export type CardReply = ReturnType<typeof readCardReply>
/** The card's holder as he is registered. */
export type CardHolder = ReturnType<typeof readCardHolder>
export type FaceReply = ReturnType<typeof readFaceReply>

export type Status = 'SUCCESS' | 'PENDING' | 'FAILED'

/** What a face verification has come to. Whatever never reached the service, or was refused there, is pending. */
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
    /** The number of the account that is open already with this card. */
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
    /** "verified", or anything else. */
    status: fields.text('status'),
    title: fields.text('title'),
    message: fields.text('message'),
    remaining_attempt: fields.int('remaining_attempt'),
  }
}
