import { expect, it } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { pageStack } from '../../../app/page_stack'
import { SettingFormState } from './setting_form_state'

it('saves a store link that was typed with a capital', async () => {
  playBackend()
  const page = pageStack.push(() => null)
  const state = new SettingFormState(page, 'link')
  state.text.value = 'Rahima-bazar'
  await state.save()
  expect([state.linkError.value, page.isOpen]).toEqual([undefined, false])
})
