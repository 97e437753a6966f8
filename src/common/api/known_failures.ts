/** The texts of failures without a message from the back-end. Callers distinguish failures by them. */
export const knownFailures = {
  generic: 'An Error Has Occurred!',
  genericBn: 'কিছু একটা সমস্যা হয়েছে!',
  noNetwork: 'No Internet Found!',
  noData: 'No Data Found!',
  /** "It isn't known whether the last attempt has succeeded. Try again a little later." */
  unknownAttempt: 'আগের চেষ্টা সফল হয়েছে কি না জানা যায়নি।\nএকটু পরে আবার চেষ্টা করুন।',
  /** Never shown: the caller repeats the request. */
  renewalUnderWay: 'Refresh In Progress',
}
