import { expect, it } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { pageStack } from '../../../app/page_stack'
import type { Banner } from '../data/banner'
import { StoreRepository } from '../data/store_repository'
import { BannerFormState } from './banner_form_state'

it('returns "may be saved" when the form is left after a lost reply', async () => {
  const backend = playBackend()
  const page = pageStack.push<'saved' | 'may be saved'>(() => null)
  // Without a `bannerId`: the banner shows the shop's own picture.
  const form = new BannerFormState(page, { id: 31, imageLink: '/own.png', isPublished: 1 }, [])
  await backend.answer({ method: 'POST', path: 'pos/v1/webstore/banners/31', isLost: true })
  await form.save()
  pageStack.back()
  expect(await page.result).toBe('may be saved')
})

it('saves the shop’s own picture, keeps it with a new title, and replaces it with a stock one', async () => {
  playBackend()
  const repository = new StoreRepository()
  const [stock] = await repository.getStockPictures()
  const save = async (change: Banner) => {
    const [banner] = await repository.getBanners()
    const form = new BannerFormState(
      pageStack.push(() => null),
      banner!,
      [],
    )
    form.edit(change)
    await form.save()
    return (await repository.getBanners())[0]!.imageLink
  }
  const image = { path: '/storage/own.png', name: 'own.png', bytes: new Blob(['own']) }
  const own = await save({ picked: { image } })
  expect(own).not.toBe(stock!.imageLink)
  expect(await save({ title: 'ঈদ' })).toBe(own)
  expect(await save({ picked: stock! })).toBe(stock!.imageLink)
})
