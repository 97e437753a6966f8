/*
 * Checks which entries of a reply become choices of a field.
 */
import { expect, it } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { SectionRepository } from './section_repository'

it('leaves out choices without a value', async () => {
  const backend = playBackend()
  // The text "null" and the empty object drop out, while the number 5 becomes "5".
  const list = [{ value: 'Grocery' }, { value: 'null' }, {}, { value: 5 }]
  await backend.answer({ path: '*', body: { code: 200, data: { title: 'null', list } } })
  expect(await new SectionRepository().getChoices('business_type')).toEqual({ list: ['Grocery', '5'] })
})
