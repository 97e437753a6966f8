/** Messages of the identity check that several screens share. */
export const Messages = {
  permissionFailedMsg: 'পারমিশন দিতে হবে',
  faceVerificationPending: 'দুঃখিত, মুখমণ্ডলের ছবি যাচাই করা হয়নি।',
  nidVerificationPending: 'জাতীয় পরিচয়পত্র যাচাই করা হয়নি।',
  nidBackImageNotFound: 'দুঃখিত, জাতীয় পরিচয়পত্রের পেছনের অংশের ছবি দেয়া হয়নি।',
  nidFrontImageNotFound: 'দুঃখিত, জাতীয় পরিচয়পত্রের সামনের অংশের ছবি দেয়া হয়নি।',
  unableToVerify: 'দুঃখিত, ভেরিফিকেশন সফল হয়নি।',
} as const

/** The titles of the pages that show one side of the card. */
export const photoTitles = {
  FRONT: 'NID-এর সামনের অংশের ছবি',
  BACK: 'NID-এর পেছনের অংশের ছবি',
} as const
