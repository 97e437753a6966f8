import { expect, it } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { told } from '../../../../tests/told'
import { pageStack } from '../../../app/page_stack'
import { SocialLinksState } from './social_links_state'

it('lets the first link be added where the back-end has none to tell, and shows it', async () => {
  const backend = playBackend()
  const state = new SocialLinksState(pageStack.push(() => null))
  const path = 'pos/v1/webstore-theme-settings/social-settings'
  await backend.answer({ method: 'GET', path, status: 404, times: 2 })
  await state.links.load()
  expect([state.links.value.value, told()]).toEqual([{}, []])
  expect(await state.save('facebook', 'facebook.example/rahima')).toBe(true)
  expect(state.links.value.value).toEqual({ facebook: 'facebook.example/rahima' })
})
