/** Matches +88 before a number of Bangladesh, which begins with 0. Taiwan's country code is +886. */
const countryCode = /^\+(88|৮৮)[ -]*(?=[0০])/

/** Changes the phone number +8801711000501 into 01711000501. A foreign number stays as it is. */
export const withoutCountryCode = (phone: string) => phone.replace(countryCode, '')
