/*
 * Answers the steps of an identity check from one fixed card. The pictures are only checked for
 * being there, and their content isn't read, so any upload yields the same card. The later steps
 * compare the number, and for the face also the date of birth, with that card. No step stores
 * anything, so they can be called in any order.
 */
import { fileOf, textOf } from './api_request.ts'
import { refuse } from './refuse.ts'
import type { Routes } from './routes.ts'

/** The only person whose national identity card the service accepts. */
const holder = {
  nid_no: '1990261234567',
  dob: '1990-03-26',
  name_bn: 'মোছাঃ রহিমা বেগম',
  name_en: 'Mst. Rahima Begum',
  father_name: 'মোঃ আব্দুল জলিল',
  mother_name: 'আমেনা খাতুন',
  address: 'বাড়ি ১২, রোড ৫, মিরপুর ১০, ঢাকা',
}

export const identity: Routes = {
  'POST v1/ekyc/nid-ocr-data': call => {
    for (const side of ['id_front', 'id_back']) if (!fileOf(call, side)?.size) refuse(`${side} is missing.`)
    // The two names are taken out because this reply uses other keys for them. The remaining
    // fields keep theirs.
    const { name_bn, name_en, ...card } = holder
    return success({ ...card, applicant_name_ben: name_bn, applicant_name_eng: name_en, spouse_name: null })
  },

  'POST v1/ekyc/face-verification': call => {
    // The photo is sent as text, not as a file, and must be a data URL of a JPEG. A PNG is refused
    // as missing.
    if (!textOf(call, 'person_photo')?.startsWith('data:image/jpeg;base64,')) refuse('The photo is missing.')
    // Number and date must both match as text. A mismatch isn't an error: the reply still has code
    // 200, and only its status tells the two cases apart.
    const isHolder = textOf(call, 'nid') === holder.nid_no && textOf(call, 'dob') === holder.dob
    return success(
      isHolder
        ? { status: 'verified', title: 'ভেরিফিকেশন সফল হয়েছে !', message: 'আপনার পরিচয় নিশ্চিত হয়েছে।' }
        : { status: 'unverified', title: 'কার্ড পাওয়া যায়নি', message: 'কার্ডের তথ্য মেলেনি।', remaining_attempt: 2 },
    )
  },

  'GET v1/ekyc/get-user-data': call => {
    if (textOf(call, 'nid') !== holder.nid_no) refuse('Nobody holds this card.')
    const { address, ...person } = holder
    return success({ ...person, permanent_address: address })
  },

  'GET v1/ekyc/get-liveliness-credentials': () => success({ key: 'sandbox' }),
}

function success(data: object) {
  return { code: 200, message: 'Successful', data }
}
