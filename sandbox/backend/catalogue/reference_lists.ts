/**
 * Holds the fixed units and options that products refer to by id, with names in Bangla, English or
 * both. The options come from a small builder that turns plain lists of names into values with
 * ids. The lists are built once on load and shared by all importers, so a change to an entry is
 * seen everywhere.
 */
export const units = [
  { id: 1, name_bn: 'পিস', name_en: 'Piece' },
  { id: 2, name_bn: 'কেজি', name_en: 'Kilogram' },
  { id: 3, name_bn: 'গ্রাম', name_en: 'Gram' },
  { id: 4, name_bn: 'লিটার', name_en: 'Litre' },
  { id: 5, name_bn: 'ডজন', name_en: 'Dozen' },
  { id: 6, name_bn: 'প্যাকেট', name_en: 'Packet' },
  { id: 7, name_bn: 'জোড়া', name_en: 'Pair' },
  { id: 8, name_bn: 'গজ', name_en: 'Yard' },
]

export const weightUnits = [
  { bn: 'কেজি', en: 'kg', key: 'kg' },
  { bn: 'গ্রাম', en: 'gm', key: 'gm' },
]

export interface Option {
  id: number
  name: string
  values: OptionValue[]
}

interface OptionValue {
  id: number
  name: string
  option_id: number
  details: { code: string; type: string } | null
}

const colours = { লাল: '#D32F2F', নীল: '#1976D2', কালো: '#212121', সাদা: '#FFFFFF', সবুজ: '#388E3C' }

export const options: Option[] = [
  option(1, 'রং', Object.keys(colours), Object.values(colours)),
  option(2, 'সাইজ', ['S', 'M', 'L', 'XL', 'XXL']),
  option(3, 'ওজন', ['২৫০ গ্রাম', '৫০০ গ্রাম', '১ কেজি']),
  option(4, 'Material', ['Cotton', 'Silk', 'Denim']),
]

/**
 * Value ids come from the option id and the position: 'L' is third in option 2, so it gets 2 * 100
 * + 2 = 202. Inserting a name in the middle therefore shifts the ids after it. If codes are given,
 * they must be as many as the values and in the same order.
 */
function option(id: number, name: string, values: string[], codes?: string[]): Option {
  return {
    id,
    name,
    values: values.map((value, index) => ({
      id: id * 100 + index,
      name: value,
      option_id: id,
      details: codes ? { code: codes[index]!, type: 'color' } : null,
    })),
  }
}
