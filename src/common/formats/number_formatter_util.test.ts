import { expect, it } from 'vitest'
import { StringExtension } from './all_extension'
import { NumberFormatterUtil as Format } from './number_formatter_util'

it('rounds money on its decimal text, ties away from zero', () => {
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
  for (const [value, rounded] of cases) expect(Format.doubleRoundUp(value)).toBe(rounded)
})

it.each([
  ['currencyConverter', [null, '৳0.00'], [1234567.5, '৳12,34,567.50'], [-0.001, '৳0.00']],
  ['currencyFormatterEn', [0.5, '0.50'], [999.995, '1,000.00'], [-123456, '-1,23,456.00']],
  ['currencyFormatterBn', [1234567.5, '১২,৩৪,৫৬৭.৫'], [100, '১০০'], [Number.NaN, 'NaN']],
  ['currencyCalculationEn', [1500, '1,500'], [1500.5, '1,500.5'], [0.25, '0.25'], [1e10, '10,00,00,00,000']],
  ['numberFormatterEn', [1234567, '12,34,567'], [99999.5, '1,00,000']],
  ['numberFormatterBn', [0, '০'], [12345, '১২,৩৪৫']],
  ['convertNumberIntoBangali', [-5, '-৫'], [120, '১২০']],
  ['convertNumberIntoBangaliDouble', [-3.5, '-৩.৫০'], [1.005, '১.০১']],
  ['convertStringNumberIntoBangali', ['-1,200.5', '-১,২০০.৫'], ['৳5', '0৫']],
  ['convertStringNumberIntoBangali2', ['৳1,200.50', '১২০০.৫০']],
] as const)('%s', (name, ...cases) => {
  const format = Format[name] as (value: unknown) => string
  for (const [value, text] of cases) expect(format(value)).toBe(text)
})

it('reads only what is wholly a number', () => {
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
  for (const [text, value] of cases) expect(StringExtension.toDouble(text)).toBe(value)
})
