import { expect, it } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { pageStack } from '../../../app/page_stack'
import { BannerFormState } from './banner_form_state'

it('tells the list below when it is left after a try whose answer got lost', async () => {
  const backend = playBackend()
  const page = pageStack.push<'saved' | 'may be saved'>(() => null)
  // The shop's own picture: it comes from no stock.
  const form = new BannerFormState(page, { id: 31, imageLink: '/own.png', isPublished: 1 }, [])
  await backend.answer({ method: 'POST', path: 'pos/v1/webstore/banners/31', isLost: true })
  await form.save()
  pageStack.back()
  expect(await page.result).toBe('may be saved')
})
