import { expect, it } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { told } from '../../../../tests/told'
import { pageStack } from '../../../app/page_stack'
import { SocialLinksState } from './social_links_state'

const path = 'pos/v1/webstore-theme-settings/social-settings'

it('shows no links after a refusal, and keeps showing the first one that is saved', async () => {
  const backend = playBackend()
  const state = new SocialLinksState(pageStack.push(() => null))
  await backend.answer({ method: 'GET', path, status: 404, times: 3 })
  await state.links.load()
  expect([state.links.value.value, told()]).toEqual([{}, []])
  expect(await state.save('facebook', 'facebook.example/rahima')).toBe(true)
  await state.links.load()
  expect(state.links.value.value).toEqual({ facebook: 'facebook.example/rahima' })
})

it('offers a retry after any other failure, since saving an empty form would erase the links', async () => {
  const backend = playBackend()
  const state = new SocialLinksState(pageStack.push(() => null))
  await backend.answer({ method: 'GET', path, status: 500 })
  await state.links.load()
  expect([state.links.value.value, state.links.progress.value]).toEqual([undefined, 'failed'])
  await state.links.load()
  expect(state.links.value.value).toMatchObject({ facebook: 'https://facebook.com/rahima.store' })
})
