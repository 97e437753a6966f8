import { describe, expect, it } from 'vitest'
import type { Receipt } from './receipt'
import { receiptContent } from './receipt_content'
import { receiptTicket } from './receipt_ticket'
import { terminalReceipt } from './terminal_receipt'

const sale: Receipt = {
  partner: { name: 'Rahim Store', mobile: '01711', address: undefined },
  products: [{ productName: 'চা', quantity: 2, price: 150 }],
  orderId: '77',
  totalAmount: 300,
  isVatApplied: false,
  vatAmount: 12,
  discount: 0,
  paidAmount: 300,
}

const linesOf = async (changes: Partial<Receipt>) => (await print({ ...sale, ...changes })).drawn

describe('the receipt of a thermal printer', () => {
  it('consists of exactly these bytes', async () => {
    const { drawn, hex } = await print(sale)
    expect(drawn).toEqual([
      '35 Rahim Store',
      '25 Phone: 01711',
      '25 2024-05-01, 03:07 PM',
      '25 bold Order Id #77',
      'চা / 2.00 x 150.00 | 300.00',
      'Sub Total | 300.0',
      'Discount | 0.00',
      'Total | 300.00',
      'Paid | 300.00',
      '25 Powered By Ledgrin',
      '25 ডিজিটাল ব্যবসার সহজ সমাধান',
    ])
    // In this test, each picture is one column of 25 black dots, and so has two bands.
    const image = '1c2e 1b3310 1b2a210100 ffffff 0a 1b2a210100 800000 0a 1b32'
    const separator = `${'2d'.repeat(32)} 0a`
    const [left, center] = ['1b6130', '1b6131']
    expect(hex).toBe(
      [
        ...[center, image, image, '0a0a'],
        ...[left, image, image, separator, image, separator],
        ...[center, image, image, left, separator],
        ...[center, image, left, separator],
        ...[center, image, left, separator, '0a0a'],
        ...[center, image, image, '0a0a0a0a0a', '1d5630'],
      ]
        .join('')
        .replaceAll(' ', ''),
    )
  })

  it('shows the customer, the delivery charge and the VAT only if the sale has them', async () => {
    expect(
      (await linesOf({ customer: { name: 'Karim', phoneNumber: '' }, orderId: undefined })).slice(2, 5),
    ).toEqual(['25 2024-05-01, 03:07 PM', '25 Customer: Karim', 'চা / 2.00 x 150.00 | 300.00'])
    const delivered = {
      ...{ totalAmount: 1150, discount: 50, isVatApplied: true, vatAmount: 100 },
      ...{ deliveryCharge: 60, paidAmount: 1000 },
    }
    expect((await linesOf(delivered)).slice(5, -2)).toEqual([
      'Sub Total | 1040.0',
      'Delivery Charge | 60.00',
      'Vat | 100.00',
      'Discount | 50.00',
      'Total | 1150.00',
      'Paid | 1000.00',
      'Due | 150.00',
    ])
  })

  it('ignores differences below one paisa between the total and the paid amount', async () => {
    expect((await linesOf({ totalAmount: 500.3, paidAmount: 300.1 + 200.2 })).at(-3)).toBe('Paid | 500.30')
    expect((await linesOf({ totalAmount: 500.3, paidAmount: 501 })).at(-3)).toBe('Change | 0.70')
  })

  it.each<[string, Partial<Receipt>, string[]]>([
    [
      'a promo that the total includes',
      { totalAmount: 340, promo: 20 },
      ['Sub Total | 300.0', 'Discount | 20.00'],
    ],
    [
      'a promo that the total does not include',
      { totalAmount: 360, promo: 20 },
      ['Sub Total | 300.0', 'Discount | 0.00'],
    ],
    [
      'a percentage discount whose half paisa was rounded twice',
      { products: [{ quantity: 1, price: 10.05 }], totalAmount: 69.05, discount: 1.005 },
      ['Sub Total | 10.05', 'Discount | 1.00'],
    ],
  ])('adds up with %s', async (_, changes, [goods, discount]) => {
    const lines = await linesOf({ deliveryCharge: 60, ...changes })
    expect(lines.slice(5, 8)).toEqual([goods, 'Delivery Charge | 60.00', discount])
  })

  it('adds up when the VAT ends in half a paisa', async () => {
    const products = [{ productName: 'চা', quantity: 1, price: 40.1 }]
    const bill = { products, totalAmount: 42.11, isVatApplied: true, vatAmount: 2.005, paidAmount: 42.11 }
    expect((await linesOf(bill)).slice(4, 7)).toEqual([
      'চা / 1.00 x 40.10 | 40.10',
      'Sub Total | 40.1',
      'Vat | 2.01',
    ])
  })
})

it('fits the same receipt into the 30 characters per line of a terminal', () => {
  const printed = terminalReceipt(receiptContent(sale, '2024-05-01, 03:07 PM'))
  const bold = { size: 24, alignment: 'center', isBold: true }
  expect(printed[0]).toEqual({ kind: 'text', text: 'Rahim Store', style: bold })
  const columns = printed.flatMap(command => (command.kind === 'row' ? [command.columns] : []))
  expect(columns[0]?.map(column => [column.text, column.width, column.alignment])).toEqual([
    ['2.0', 4, 'left'],
    ['x', 1, 'left'],
    ['150.00', 10, 'left'],
    ['300.00', 15, 'right'],
  ])
  expect(columns.map(row => row.reduce((width, column) => width + column.width, 0))).toEqual([
    30, 30, 30, 30, 30,
  ])
  expect(printed.filter(command => command.kind === 'feed').map(feed => feed.lines)).toEqual([1, 2, 4])
})

async function print(data: Receipt) {
  const drawn: string[] = []
  const draw = (text: string) => {
    drawn.push(text)
    return { width: 1, height: 25, dots: new Uint8Array(25).fill(1) }
  }
  const bytes = await receiptTicket(receiptContent(data, '2024-05-01, 03:07 PM'), {
    textBlock: (text, size, isBold) => draw(`${size} ${isBold ? 'bold ' : ''}${text}`),
    row: (left, right) => draw(`${left} | ${right}`),
    item: (name, quantity, amount) => draw(`${name} / ${quantity} | ${amount}`),
  })
  return { drawn, hex: Buffer.from(bytes).toString('hex') }
}
