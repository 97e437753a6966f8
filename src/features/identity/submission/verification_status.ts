import { type FaceReply, getStatus, type Status } from '../check/identity_replies'
import { verificationFailed } from '../parts/hotline'

const tryAgain = 'আবার চেষ্টা করুন'

const texts: Record<Status, { title: string; message: string; button: string; link?: string }> = {
  SUCCESS: {
    title: 'ভেরিফিকেশন সফল হয়েছে !',
    message: 'আপনার NID-এর তথ্য এবং ছবি সফলভাবে\nবাংলাদেশ সরকার কর্তিক ভেরিফাইড হয়েছে।',
    button: 'তথ্য দেখুন',
  },
  PENDING: {
    title: 'ভেরিফিকেশন প্রক্রিয়াধীন',
    message:
      'সক্রিয়ভাবে প্রাপ্ত তথ্যে কিছু ভুলের কারনে আপনার NID যাচাই করা সম্ভব হয়নি। Ledgrin কর্তৃপক্ষ ম্যানুয়াল ভেরিফিকেশন নিয়ে কাজ করছে সকল তথ্য ঠিক থাকলে আগামী ৩ কার্যদিবসের মধ্যে ভেরিফিকেশন সম্পন্ন হবে অথবা আপনি চাইলে সক্রিয়ভাবে',
    button: tryAgain,
    link: 'মেইন পেইজ-এ যান',
  },
  FAILED: {
    title: 'ভেরিফিকেশন সফল হয়নি',
    message: verificationFailed,
    button: tryAgain,
    link: 'ফিরে যান',
  },
}

/** Returns the texts and the button that the owner sees after a submission. */
export function outcomeOf(reply: FaceReply) {
  const status = getStatus(reply)
  const { title, message, button, link } = texts[status]
  return {
    status,
    title: reply.data?.title || title,
    message: (reply.data ? reply.data.message : reply.message) || message,
    button: status === 'PENDING' && isLastAttempt(reply) ? undefined : button,
    link,
  }
}

function isLastAttempt({ code, data }: FaceReply) {
  return data?.remaining_attempt === undefined ? code === 403 : data.remaining_attempt === 0
}
