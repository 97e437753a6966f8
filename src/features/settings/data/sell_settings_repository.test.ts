import { expect, it, vi } from 'vitest'
import { phone } from '../../../../tests/played_phone'
import { OwnerSignedOut } from '../../../common/api/api_failure'
import { AppConfig } from '../../../common/api/configurations/app_config'
import { FlavorConfiguration } from '../../../common/api/configurations/flavor_configuration'
import { Owner } from '../../../common/host/owner'
import { CachedSellSettings } from './cached_sell_settings'
import { SellSettingsRepository } from './sell_settings_repository'

const cache = new CachedSellSettings()

it('updates the phone’s copy before it resolves, whether the VAT is a number or a text', async () => {
  FlavorConfiguration.config = AppConfig.fromData('dev')
  phone.answers = { get_jwt: 'token' }
  const cases: [sent: unknown, quickSellVat: number][] = [
    [7.5, 7.5],
    ['5', 5],
    [-2, 0],
    ['five', 0],
    [null, 0],
  ]
  for (const [vat, quickSellVat] of cases) {
    vi.stubGlobal('fetch', async () => Response.json({ settings: { id: 1, vat_percentage: vat } }))
    await new SellSettingsRepository().getSettings()
    expect(await cache.getQuickSellVat()).toBe(quickSellVat)
  }
  await cache.setHasQrCode()
  expect(phone.preferences.get('pos_settings')).toBe(
    '{"id":1,"partner_id":null,"vat_percentage":null,"auto_printing":null,"sms_invoice":null,' +
      '"vat_registration_number":null,"show_vat_registration_number":null,"has_qr_code":1}',
  )
})

it('stores no settings that arrive after the owner has left', async () => {
  phone.preferences.clear()
  vi.stubGlobal('fetch', async () => {
    Owner.signOut()
    return Response.json({ settings: { vat_percentage: 15 } })
  })
  await expect(new SellSettingsRepository().getSettings()).rejects.toThrow(OwnerSignedOut)
  expect(await cache.getQuickSellVat()).toBe(0)
})

it('ignores an unreadable copy, and creates no copy when a single field is changed', async () => {
  for (const spoilt of ['{', '5', '{"sms_invoice":"1"}', 'null']) {
    phone.preferences.set('pos_settings', spoilt)
    await cache.setHasQrCode()
    expect([await cache.get(), await cache.getQuickSellVat()]).toEqual([undefined, 0])
  }
})
