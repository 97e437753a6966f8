import { describe, expect, test } from 'vitest'
import { Category, SubCategory } from '../features/catalogue/data/category'
import { ChannelData, OptionValue, Product, Unit, Variation } from '../features/catalogue/data/product'
import { OfflineDataSet } from '../features/counter/cart/offline_data_set'
import { Sale, SaleCustomer, SaleDelivery, SaleDiscount, SalePromo } from '../features/counter/cart/sale'
import { SaleLine } from '../features/counter/cart/sale_line'
import { adapters as allAdapters, type RecordAdapter } from './record_adapter'
import * as adapters from './record_adapters'
import { readRecords } from './record_reader'
import { RecordWriter, Tag, writeRecords } from './record_writer'

const of = <Cached extends object>(type: new () => Cached, fields: Partial<Cached>) =>
  Object.assign(new type(), fields)

describe('a stored record', () => {
  const line = of(SaleLine, {
    skuId: '70',
    productName: 'চাল  ৫ কেজি',
    originalPrice: 120.1,
    quantity: 0.5,
    id: 9007199254740991,
    isFromQuickSell: true,
    variationNameList: ['Red', ''],
    iconPath: '',
  })
  const cart = of(Sale, {
    products: [line, new SaleLine()],
    customer: of(SaleCustomer, { id: '5', name: 'রহিম', phoneNumber: '+8801700000000' }),
    promo: of(SalePromo, { id: '0', name: 'EID', amount: 20 }),
    discount: of(SaleDiscount, { discountAmount: 2.5, isPercentage: 1, discountDetails: '' }),
    deliveryCharge: of(SaleDelivery, { isDeliveryEnable: true, deliveryAmount: 60 }),
    totalAmount: -0.01,
    dueAmount: -5,
    paidAmount: 2 ** 28,
    orderId: 'null',
  })
  const product = of(Product, {
    id: 7,
    name: '\ud83c half a character',
    unit: of(Unit, { id: 1, nameBn: 'কেজি' }),
    variations: [
      of(Variation, {
        combination: [of(OptionValue, { optionId: 1, optionName: 'Size', optionValueName: 'Size' })],
        channelData: [of(ChannelData, { channelId: 1, originalPrice: '120', wholesalePrice: 'null' })],
      }),
      of(Variation, { combination: [], skuId: 71 }),
    ],
    isPublished: false,
  })
  const category = of(Category, { id: 3, subCategories: [of(SubCategory, { id: 4, parentId: 3 })] })

  test.each<[string, RecordAdapter, object]>([
    ['a waiting sale', adapters.OfflineDataSetAdapter, of(OfflineDataSet, { products: [cart] })],
    ['a product', adapters.ProductAdapter, product],
    ['a category', adapters.CategoryAdapter, category],
    ['a unit', adapters.ListedUnitAdapter, of(Unit, { id: 2, nameEn: 'kg' })],
  ])('is read as it was written, with all undefined fields: %s', (_, adapter, record) => {
    expect(readRecords(writeRecords(adapter, [record, record]))).toStrictEqual([record, record])
  })

  test('contains all fields except for these', () => {
    const unstored = [...allAdapters.values()].flatMap(adapter => {
      const stored = new Set<unknown>()
      adapter.write(new RecordWriter(), new Proxy({}, { get: (_, name) => void stored.add(name) }))
      return Object.keys(new adapter.type()).filter(name => !stored.has(name))
    })
    const ofSale = [
      'isVatKeptOff',
      'loadedOrder',
      'acceptedOrder',
      'lostChange',
      'lastAttempt',
      'sentLines',
      'possiblePayments',
      'hasEnded',
    ]
    expect(unstored).toEqual(['isEditable', ...ofSale])
  })

  test('gives the other fields their default values when it is read', () => {
    const sale = of(Sale, { customer: of(SaleCustomer, { isEditable: false }), hasEnded: true })
    const anew = of(Sale, { customer: new SaleCustomer() })
    expect(readRecords(writeRecords(adapters.SaleAdapter, [sale]))).toStrictEqual([anew])
  })

  test.each<[string, RecordAdapter, number[]]>([
    [
      'cart',
      adapters.SaleAdapter,
      [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 13, 11, 12, 20, 14, 15, 16, 17, 18, 19, 21, 22, 23, 24],
    ],
    ['line', adapters.SaleLineAdapter, [0, 16, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 17, 18]],
  ])('has the fields of a %s in the same order as in older versions', (_, adapter, numbers) => {
    const writer = new RecordWriter()
    adapter.write(writer, {})
    expect([...writer.finish().bytes]).toEqual([numbers.length, ...numbers.flatMap(number => [number, 0])])
  })
})

describe('a record of another version', () => {
  /** Stores a cart with this field count and these fields, then reads it. */
  function readCart(count: number, fields: [number, unknown][]) {
    const writer = new RecordWriter()
    writer.head(Tag.list, 1)
    writer.head(Tag.record, adapters.SaleAdapter.typeId)
    writer.byte(count)
    for (const [number, value] of fields) {
      writer.byte(number)
      writer.value(value, 'texts')
    }
    return readRecords(writer.finish())[0]
  }

  test('is read without missing and unknown fields, and with the later of two values', () => {
    const cart = readCart(4, [
      [6, 1],
      [30, ['new', 'field']],
      [5, 'cod'],
      [6, 250],
    ])
    expect(cart).toBeInstanceOf(Sale)
    expect(Object.entries(cart!).filter(([, value]) => value !== undefined)).toEqual([
      ['paymentMethod', 'cod'],
      ['totalAmount', 250],
      ['possiblePayments', 0],
    ])
  })

  test('throws if it ends too early or contains a value of the wrong type', () => {
    expect(() =>
      readCart(3, [
        [5, 'cod'],
        [6, 1],
      ]),
    ).toThrow(new RangeError('Not enough bytes available.'))
    expect(() => readCart(1, [[6, '250']])).toThrow(TypeError)
  })
})
