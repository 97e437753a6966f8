/*
 * Stores and returns the picture of the shop's own QR code, together with the kind of account it
 * pays into. The shop holds one code at a time, so an upload replaces the previous one and also
 * sets the flag in the settings. Until then, the code is read as null.
 */
import { fileOf, textOf } from '../api_request.ts'
import { storePicture, tileAddress } from '../pictures.ts'
import { Refusal } from '../refuse.ts'
import type { Routes } from '../routes.ts'

/** The QR code that customers scan to pay to the shop's own wallet. */
export interface OwnQr {
  account_type: (typeof accountTypes)[number]
  image: string
}

const accountTypes = [
  { key: 'bkash', en: 'Bkash', bn: 'বিকাশ' },
  { key: 'nagad', en: 'Nagad', bn: 'নগদ' },
  { key: 'bank', en: 'Bank', bn: 'ব্যাংক অ্যাকাউন্ট' },
]

export const ownQr: Routes = {
  'GET pos/v1/qr-code': (_, shop) => ({ code: 200, message: 'Successful', data: shop.ownQr ?? null }),

  'POST pos/v1/qr-code': (call, shop) => {
    const name = textOf(call, 'account_type')
    // A request without an account type succeeds and changes nothing.
    if (name !== undefined) {
      // The account type is matched by its English name, with its capital letter, and not by its
      // key.
      const accountType = accountTypes.find(type => type.en === name)
      const image = fileOf(call, 'image')
      if (!accountType) throw new Refusal(400, 'The account type is unknown.')
      if (!image?.size) throw new Refusal(400, 'The image is missing.')
      // Both checks come before this, so a refused upload keeps the old code.
      shop.ownQr = { account_type: accountType, image: storePicture(shop.pictures, image) }
      shop.settings.has_qr_code = 1
    }
    return { code: 200, message: 'Successful' }
  },

  'GET pos/v1/slider-details-and-account-types': () => ({
    code: 200,
    message: 'Successful',
    data: {
      description: 'আপনার ওয়ালেট অ্যাপ থেকে QR কোডের ছবি ডাউনলোড করে এখানে আপলোড করুন।',
      slider_image: ['1', '2', '3'].map(step => tileAddress(step, 640, 360)),
      account_types: accountTypes,
    },
  }),
}
