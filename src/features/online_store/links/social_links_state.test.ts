import { expect, it } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { told } from '../../../../tests/told'
import { pageStack } from '../../../app/page_stack'
import { SocialLinksState } from './social_links_state'

const path = 'pos/v1/webstore-theme-settings/social-settings'

it('lets the first link be added where the back-end has none to tell, and keeps showing it', async () => {
  const backend = playBackend()
  const state = new SocialLinksState(pageStack.push(() => null))
  await backend.answer({ method: 'GET', path, status: 404, times: 3 })
  await state.links.load()
  expect([state.links.value.value, told()]).toEqual([{}, []])
  expect(await state.save('facebook', 'facebook.example/rahima')).toBe(true)
  await state.links.load()
  expect(state.links.value.value).toEqual({ facebook: 'facebook.example/rahima' })
})

it('never takes a failure for a shop without links: saving would erase them', async () => {
  const backend = playBackend()
  const state = new SocialLinksState(pageStack.push(() => null))
  await backend.answer({ method: 'GET', path, status: 500 })
  await state.links.load()
  expect([state.links.value.value, state.links.progress.value]).toEqual([undefined, 'failed'])
  await state.links.load()
  expect(state.links.value.value).toMatchObject({ facebook: 'https://facebook.com/rahima.store' })
})
