/** What the owner reads of a failure that brings no words of its own. Callers tell failures apart by these texts. */
export const knownFailures = {
  generic: 'An Error Has Occurred!',
  genericBn: 'কিছু একটা সমস্যা হয়েছে!',
  noNetwork: 'No Internet Found!',
  noData: 'No Data Found!',
  /** Told to nobody: whoever gets it asks again. */
  renewalUnderWay: 'Refresh In Progress',
}
