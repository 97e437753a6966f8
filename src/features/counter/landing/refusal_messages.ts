/** Messages for a product that can't be added to the cart. */
export const soldOutText = 'এই পন্যটি অনলাইন স্টোরে পাবলিশড রয়েছে তাই স্টক এর বেশি বিক্রি করা যাবে না'
export const noPriceText = 'বিক্রয়মূল্য দিয়ে চেষ্টা করুন !'
