/** A typical product of a small shop. Prices are in taka. */
export interface Good {
  name: string
  /**
   * One of the names in `departments`. No sub-category name occurs in two departments, so this
   * name alone also settles the department.
   */
  subCategory: string
  /**
   * The unit by its name, such as কেজি or ডজন, not by an id.
   */
  unit: string
  /**
   * The purchase price of one unit. In this list it is below `price`, except for the vase, where
   * both are 0.
   */
  cost: number
  price: number
  /** The stock of each combination. Undefined if the shop doesn't count it. */
  stock?: number
  /**
   * The price for resellers. Where it is given, it lies between the cost and the price, such as 68
   * between 62 and 72.
   */
  wholesale?: number
  /**
   * A percentage, such as 7.5, and not an amount in taka.
   */
  vat?: number
  /**
   * An amount in taka, or a percentage if `isPercentage` is set. By the rule of `discountedPrice`,
   * 10 percent off the panjabi at 1200 gives 1080, and 500 taka off the sari at 5500 gives 5000.
   */
  discount?: number
  isPercentage?: boolean
  /**
   * Set only for the exceptions, so a good without it counts as published.
   */
  isUnpublished?: boolean
  /** The values that are sold, by option name. */
  options?: Record<string, string[]>
  /** The weight in grams. 1 kilogram if undefined. */
  grams?: number
  /** HTML. */
  description?: string
  /** The texts from which the gallery's pictures are drawn. */
  gallery?: string[]
}

/**
 * The categories with their sub-categories. The goods refer to the sub-categories by name, so a
 * name changed here has to be changed in `goods` too.
 */
export const departments = [
  { name: 'মুদি', subCategories: ['চাল ও ডাল', 'তেল ও মসলা', 'নাস্তা ও পানীয়'] },
  { name: 'পোশাক', subCategories: ['পুরুষ', 'নারী', 'শিশু'] },
  { name: 'Electronics', subCategories: ['Lights & fans', 'Mobile accessories'] },
  { name: 'কসমেটিক্স', subCategories: ['সাবান ও শ্যাম্পু', 'Skin care'] },
  { name: 'স্টেশনারি', subCategories: ['খাতা ও কলম', 'অফিস'] },
  { name: 'অন্যান্য', subCategories: ['অন্যান্য পণ্য'] },
]

/**
 * The goods differ on purpose-relevant points that a change should preserve: a stock of 0 is
 * counted but sold out, while a missing stock isn't counted at all, and there are fractions in a
 * price (175.5) and in a stock (80.5). The panjabi has two colours and two sizes, thus four
 * combinations with 6 pieces each. The first collections in collections.ts pick products by exact
 * name, so a good that is renamed here must be renamed there as well.
 */
export const goods: Good[] = [
  {
    name: 'মিনিকেট চাল',
    subCategory: 'চাল ও ডাল',
    unit: 'কেজি',
    cost: 62,
    price: 72,
    stock: 250,
    wholesale: 68,
  },
  {
    name: 'সুতি পাঞ্জাবি',
    subCategory: 'পুরুষ',
    unit: 'পিস',
    cost: 650,
    price: 1200,
    stock: 6,
    wholesale: 1000,
    vat: 7.5,
    discount: 10,
    isPercentage: true,
    options: { রং: ['সাদা', 'নীল'], সাইজ: ['M', 'L'] },
  },
  {
    name: 'LED bulb 12W',
    subCategory: 'Lights & fans',
    unit: 'পিস',
    cost: 140,
    price: 220,
    stock: 40,
    vat: 5,
  },
  { name: 'সয়াবিন তেল', subCategory: 'তেল ও মসলা', unit: 'লিটার', cost: 158, price: 175.5, stock: 60 },
  {
    name: 'মসুর ডাল',
    subCategory: 'চাল ও ডাল',
    unit: 'কেজি',
    cost: 108,
    price: 130,
    stock: 80.5,
    wholesale: 122,
  },
  { name: 'খোলা চিনি', subCategory: 'চাল ও ডাল', unit: 'কেজি', cost: 118, price: 132 },
  {
    name: 'জামদানি শাড়ি',
    subCategory: 'নারী',
    unit: 'পিস',
    cost: 3200,
    price: 5500,
    stock: 2,
    vat: 7.5,
    discount: 500,
    options: { রং: ['লাল', 'সবুজ', 'কালো'] },
  },
  {
    name: 'USB-C charger',
    subCategory: 'Mobile accessories',
    unit: 'পিস',
    cost: 260,
    price: 450,
    stock: 15,
    vat: 5,
  },
  { name: 'হলুদ গুঁড়া', subCategory: 'তেল ও মসলা', unit: 'প্যাকেট', cost: 42, price: 55, stock: 0 },
  {
    name: 'চানাচুর',
    subCategory: 'নাস্তা ও পানীয়',
    unit: 'প্যাকেট',
    cost: 38,
    price: 50,
    stock: 120,
    discount: 5,
    grams: 400,
    description: richDescription(),
    gallery: ['Front', 'Back'],
  },
  { name: 'গুঁড়া দুধ', subCategory: 'নাস্তা ও পানীয়', unit: 'প্যাকেট', cost: 365, price: 410, stock: 24 },
  {
    name: 'শিশুদের ফ্রক',
    subCategory: 'শিশু',
    unit: 'পিস',
    cost: 280,
    price: 480,
    stock: 9,
    options: { সাইজ: ['S', 'M', 'L'] },
  },
  { name: 'Table fan', subCategory: 'Lights & fans', unit: 'পিস', cost: 1650, price: 2150, stock: 5, vat: 5 },
  { name: 'নারিকেল তেল', subCategory: 'Skin care', unit: 'পিস', cost: 125, price: 150, stock: 33 },
  { name: 'গোসলের সাবান', subCategory: 'সাবান ও শ্যাম্পু', unit: 'পিস', cost: 42, price: 50, stock: 144 },
  {
    name: 'লুঙ্গি',
    subCategory: 'পুরুষ',
    unit: 'পিস',
    cost: 330,
    price: 520,
    stock: 12,
    isUnpublished: true,
    options: { রং: ['নীল', 'সবুজ'] },
  },
  { name: 'লাইনটানা খাতা', subCategory: 'খাতা ও কলম', unit: 'পিস', cost: 32, price: 45, stock: 200 },
  { name: 'বলপেন', subCategory: 'খাতা ও কলম', unit: 'ডজন', cost: 48, price: 60, stock: 75 },
  {
    name: 'A4 paper',
    subCategory: 'অফিস',
    unit: 'প্যাকেট',
    cost: 390,
    price: 470,
    stock: 18,
    isUnpublished: true,
  },
  { name: 'মাটির ফুলদানি', subCategory: 'অন্যান্য পণ্য', unit: 'পিস', cost: 0, price: 0 },
]

/**
 * Returns a description with all formats of the module's editor, with some of other editors, and with a
 * picture that runs code unless the HTML is sanitised.
 */
function richDescription() {
  // `goods` calls this function while the module loads, above its definition, which works only
  // because function declarations are hoisted. The parts are joined without a separator, and the
  // first paragraph spans two of them, so those must stay together. The handler on the last
  // picture runs only if loading fails, so its address must remain one without a picture. A page
  // titled "code has run" then shows that the HTML wasn't sanitised.
  return [
    '<h2>ঝাল চানাচুর</h2>',
    '<p><span style="font-size: 18px">Crisp</span>, <b>hot</b>, <i>fresh</i> and <u>local</u>, ',
    '<font color="#d32f2f" size="5">red</font> on <span style="background-color: #ffeb3b">yellow</span></p>',
    '<ul style="list-style-type: square"><li>বাদাম</li></ul><ol><li>মুড়ি</li></ol>',
    '<p style="text-align: center"><a href="https://shop.example/snacks" target="_blank">More snacks</a></p>',
    '<table class="table-bordered"><tbody><tr><td>Salt</td><td>2 g</td></tr></tbody></table>',
    '<p><img src="/pictures/missing.png" alt="Plate" onerror="document.title = \'code has run\'"></p>',
  ].join('')
}

/** Origins and qualities that are added to the names of repeated goods, so that thousands of names differ. */
export const origins = [
  'ঢাকাই',
  'দিনাজপুরের',
  'বগুড়ার',
  'রাজশাহীর',
  'সিলেটি',
  'চট্টগ্রামের',
  'কুমিল্লার',
  'টাঙ্গাইলের',
  'যশোরের',
  'পাবনার',
  'নওগাঁর',
  'খুলনার',
  'বরিশালের',
  'রংপুরের',
  'Imported',
  'Deshi',
]

/**
 * The 12 qualities and 16 origins make 192 pairs. One pair for each of the 20 goods gives 3840
 * different names, and a duplicate in either list would lower that number.
 */
export const qualities = [
  'সাধারণ',
  'স্পেশাল',
  'প্রিমিয়াম',
  'ছোট',
  'মাঝারি',
  'বড়',
  'নতুন',
  'এক নম্বর',
  'Classic',
  'Deluxe',
  'Super',
  'Economy',
]
