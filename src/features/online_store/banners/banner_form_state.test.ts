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

it('sends the id of the picture that a banner shows, unless that is the shop’s own', async () => {
  const backend = playBackend()
  const repository = new StoreRepository()
  const [, stock] = await repository.getStockPictures()
  const image = { path: '/storage/own.png', name: 'own.png', bytes: new Blob(['own']) }
  const save = async (change: Banner) => {
    const [banner] = await repository.getBanners()
    const form = new BannerFormState(
      pageStack.push(() => null),
      banner!,
      [],
    )
    form.edit(change)
    await form.save()
    const { fields, files } = (await backend.requests()).at(-1)!
    const { imageLink } = (await repository.getBanners())[0]!
    return { imageLink, id: Object.fromEntries(fields).banner_id, files: files.length }
  }
  const former = (await repository.getBanners())[0]!.imageLink
  expect(await save({ title: 'ঈদ' })).toEqual({ imageLink: former, id: '1', files: 0 })
  const own = await save({ picked: { image } })
  expect(own).toEqual({ imageLink: expect.stringContaining('/uploads/'), id: undefined, files: 1 })
  expect(await save({ title: 'পূজা' })).toEqual({ ...own, files: 0 })
  expect(await save({ picked: stock! })).toEqual({ imageLink: stock!.imageLink, id: '2', files: 0 })
})
