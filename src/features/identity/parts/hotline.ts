import { bengaliDigits } from '../../../common/formats/amounts'

export const hotline = import.meta.env.VITE_SUPPORT_HOTLINE
export const hotlineInBengali = bengaliDigits(hotline)

/** Shown if the service gives no reason for a failure. */
export const verificationFailed = `দুঃখিত! সিস্টেম জনিত কোন একটা সমস্যার কারনে NID ও ছবি ভেরিফিকেশন সফল হয়নি। যেকোনো তথ্যের জন্য কল করুন ${hotlineInBengali} নাম্বারে।`
