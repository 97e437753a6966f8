import { expect, it, vi } from 'vitest'
import '../../tests/played_phone'
import { ImageValidity } from '../common/host/image_validity'
import { readPicture } from './pictures'

it.each(['চা #1.png', '50% off?.jpeg', 'IMG_1.JPG'])(
  'reads "%s" from the phone and accepts it as a picture',
  async name => {
    const path = `/storage/emulated/0/Pictures/${name}`
    vi.stubGlobal('fetch', async (address: string) => {
      const { pathname } = new URL(address, 'https://localhost')
      return new Response(null, { status: decodeURIComponent(pathname) === path ? 200 : 404 })
    })
    const picture = await readPicture(path)
    expect(picture?.name).toBe(name)
    expect(ImageValidity.hasActualImageFile(picture)).toBe(true)
  },
)
