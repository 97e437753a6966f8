/** The seven modules of each digit in the left half of the barcode. The right half inverts them. */
const digitBars = [
  '0001101',
  '0011001',
  '0010011',
  '0111101',
  '0100011',
  '0110001',
  '0101111',
  '0111011',
  '0110111',
  '0001011',
]

/** Returns the digits and the bars of a UPC-A number, with "1" for black. Adds a missing check digit. */
export function upcABars(number: string) {
  if (!/^\d{11,12}$/.test(number)) throw new Error(`"${number}" is no UPC-A number`)
  const digits = number.length === 11 ? number + checkDigit(number) : number
  const bars = Array.from(digits, digit => digitBars[Number(digit)]!)
  const right = bars
    .slice(6)
    .join('')
    .replace(/./g, module => (module === '1' ? '0' : '1'))
  return { digits, pattern: `101${bars.slice(0, 6).join('')}01010${right}101` }
}

function checkDigit(digits: string) {
  const sum = Array.from(digits, Number).reduce(
    (all, digit, place) => all + digit * (place % 2 === 0 ? 3 : 1),
    0,
  )
  return (10 - (sum % 10)) % 10
}
