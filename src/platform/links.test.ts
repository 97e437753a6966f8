import { beforeEach, expect, it, vi } from 'vitest'
import { canBeFramed, openLink } from './links'

const openUrl = vi.hoisted(() => vi.fn())
vi.mock('@capacitor/app-launcher', () => ({ AppLauncher: { openUrl } }))
beforeEach(() => openUrl.mockReset().mockResolvedValue({ completed: true }))

it('opens web pages and phone numbers', async () => {
  const urls = ['https://shop.example/a', 'http://shop.example', 'tel:16123', 'tel:']
  for (const url of urls) await openLink(url)
  expect(openUrl.mock.calls).toEqual(urls.map(url => [{ url }]))
})

it('refuses every other kind of address', async () => {
  for (const url of ['javascript:alert(1)', 'intent://x', 'file:///sdcard/a', 'com.example.app', '']) {
    await expect(openLink(url)).rejects.toThrow(`Could not launch ${url}`)
  }
  expect(openUrl).not.toHaveBeenCalled()
})

it('fails when the phone has no app for the address', async () => {
  openUrl.mockResolvedValue({ completed: false })
  await expect(openLink('tel:16123')).rejects.toThrow('Could not launch tel:16123')
})

it.each([
  ['https://bank.example/terms', true],
  ['http://bank.example/terms', false],
  ['https://localhost/terms', false],
  ['javascript:alert(1)', false],
  ['bank.example/terms', false],
])('decides whether %s may be shown in a frame: %s', (url, isShown) => {
  vi.stubGlobal('location', new URL('https://localhost/index.html'))
  expect(canBeFramed(url)).toBe(isShown)
})
