/** The texts of failures without a message from the back-end. Callers distinguish failures by them. */
export const knownFailures = {
  generic: 'An Error Has Occurred!',
  genericBn: 'কিছু একটা সমস্যা হয়েছে!',
  noNetwork: 'No Internet Found!',
  noData: 'No Data Found!',
  /** Never shown: the caller repeats the request. */
  renewalUnderWay: 'Refresh In Progress',
}
