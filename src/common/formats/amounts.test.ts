import { expect, it } from 'vitest'
import {
  bookAmount,
  countBn,
  exactAmount,
  exactAmountBn,
  readNumber,
  roundToPaisa,
  shortAmount,
  shortAmountBn,
  taka,
  takaAsGiven,
  takaBn,
} from './amounts'

it('rounds money by its decimal digits, and halves away from zero', () => {
  const cases = [
    [1.005, 1.01],
    [2.675, 2.68],
    [-2.675, -2.68],
    [0.125, 0.13],
    [33.333333, 33.33],
    [1e-9, 0],
    [Number.NaN, Number.NaN],
    [Number.NEGATIVE_INFINITY, Number.NEGATIVE_INFINITY],
  ] as const
  for (const [value, rounded] of cases) expect(roundToPaisa(value)).toBe(rounded)
})

it('formats amounts with each function', () => {
  const ways = [
    [taka, [null, '৳0.00'], [1234567.5, '৳12,34,567.50'], [-0.001, '৳0.00']],
    [takaBn, [1234567.5, '৳১২,৩৪,৫৬৭.৫']],
    [
      takaAsGiven,
      ['150.5', '৳150.5'],
      ['1,250.00', '৳1,250.00'],
      ['60-110', '৳60-110'],
      [undefined, '৳0.00'],
    ],
    [exactAmount, [0.5, '0.50'], [999.995, '1,000.00'], [-123456, '-1,23,456.00']],
    [exactAmountBn, [-3.5, '-৩.৫০'], [1.005, '১.০১'], [1200.5, '১২০০.৫০']],
    [shortAmount, [1500, '1,500'], [1500.5, '1,500.5'], [0.25, '0.25'], [1e10, '10,00,00,00,000']],
    [shortAmountBn, [100, '১০০'], [Number.NaN, 'NaN']],
    [countBn, [0, '০'], [12345, '১২,৩৪৫'], [99999.5, '১,০০,০০০']],
    [
      bookAmount,
      [1234.5, '১,২৩৪.৫০'],
      [1500, '১,৫০০'],
      [-75, '-৭৫'],
      [0.5, '০.৫০'],
      [1_000_000, '১,০০০,০০০'],
      [undefined, ''],
      [Number.POSITIVE_INFINITY, ''],
    ],
  ] as const
  for (const [write, ...cases] of ways) {
    const written = write as (value: unknown) => string
    for (const [value, text] of cases) expect([write.name, written(value)]).toEqual([write.name, text])
  }
})

it('reads a number only if the whole text is one', () => {
  const cases = [
    [' 12.5 ', 12.5],
    ['-1e3', -1000],
    ['5.', 5],
    ['.5', 0.5],
    ['', undefined],
    ['null', undefined],
    ['12a', undefined],
    ['0x10', undefined],
    ['1,200', undefined],
    ['1e999', undefined],
    [undefined, undefined],
  ] as const
  for (const [text, value] of cases) expect(readNumber(text)).toBe(value)
})
