import { expect, it } from 'vitest'
import { formOf, withQuery } from './form_and_query'
import { real } from './json_text'

it('names the fields of a form as the back-end reads them', async () => {
  const picture = {
    path: '/storage/চা 1.jpg',
    name: 'চা 1.jpg',
    bytes: new Blob(['tea'], { type: 'image/jpeg' }),
  }
  const form = formOf({
    name: 'চা',
    price: real(150),
    stock: 3,
    note: undefined,
    tags: ['hot', null, 'sweet'],
    images: [picture, picture],
    details: [{ id: 1, sizes: ['S', 'M'] }, [7]],
    unit: { id: 2, label: { bn: 'কাপ' } },
  })
  const entries = [...form].map(([name, value]) => [
    name,
    typeof value === 'string' ? value : `${value.name}: ${value.type}`,
  ])
  expect(entries).toEqual([
    ['name', 'চা'],
    ['price', '150.0'],
    ['stock', '3'],
    ['tags', 'hot'],
    ['tags', 'sweet'],
    ['images', '__ 1.jpg: application/octet-stream'],
    ['images', '__ 1.jpg: application/octet-stream'],
    ['details[0][id]', '1'],
    ['details[0][sizes]', 'S'],
    ['details[0][sizes]', 'M'],
    ['details[1]', '7'],
    ['unit[id]', '2'],
    ['unit[label][bn]', 'কাপ'],
  ])
})

it('adds fields to a URL with or without a query', () => {
  expect(withQuery('/p', { time: '2026-01-05 10:00:00', q: 'a+b&c', gone: undefined })).toBe(
    '/p?time=2026-01-05%2010%3A00%3A00&q=a%2Bb%26c',
  )
  expect(withQuery('/p?a=1', { b: 2 })).toBe('/p?a=1&b=2')
  expect(withQuery('/p', { gone: undefined })).toBe('/p')
})
