import { refuseWith403 } from '../refuse.ts'
import type { Routes } from '../routes.ts'

const places: Record<string, Record<string, string[]>> = {
  Dhaka: { Dhaka: ['Mirpur', 'Dhanmondi', 'Savar'], Gazipur: ['Tongi', 'Kaliganj'] },
  Chattogram: { Chattogram: ['Kotwali', 'Patiya'], "Cox's Bazar": ['Ramu', 'Teknaf'] },
}

const lists: Record<string, string[]> = {
  tradeLicenseExists: ['হ্যাঁ', 'না'],
  nomineeRelation: ['Brother', 'Sister', 'Father', 'Mother', 'Spouse'],
}

/** Requests for the choices in a form, including the places where a shop can be. */
export const choiceRoutes: Routes = {
  'GET v1/partners/merchant-on-boarding/select-types': ({ query }) => {
    if (query.get('type_id') !== 'business_type') refuseWith403('তালিকাটি পাওয়া যায়নি।')
    const list = ['Grocery', 'Clothing', 'Pharmacy'].map(value => ({ value }))
    return { code: 200, message: 'Successful', data: { title: 'সিলেক্ট করুন', list } }
  },

  /** Returns a list of choices. The key of a place is its position among all places of its type. */
  'GET v1/partners/type': ({ query }) => {
    const type = query.get('type') ?? ''
    const names = placesOf(type, query.get('division'), query.get('district')) ?? lists[type]
    if (!names) refuseWith403('তালিকাটি পাওয়া যায়নি।')
    const known = placesOf(type, null, null) ?? names
    const list = names.map(name => ({ name, value: name, key: known.indexOf(name) + 1 }))
    return { code: 200, message: 'Successful', data: { title: type, list } }
  },
}

function placesOf(type: string, division: string | null, district: string | null) {
  const divisions = Object.entries(places)
  if (type === 'division') return divisions.map(([name]) => name)
  const ofDivision = division ? divisions.slice(Number(division) - 1, Number(division)) : divisions
  const districts = ofDivision.flatMap(([, within]) => Object.entries(within))
  if (type === 'district') return districts.map(([name]) => name)
  if (type !== 'thana') return undefined
  const ofDistrict = district ? districts.slice(Number(district) - 1, Number(district)) : districts
  return ofDistrict.flatMap(([, thanas]) => thanas)
}
