import type { FrameLocator } from '@playwright/test'
import { Labels } from '../../../src/common/ui/labels'
import { button, expect } from '../sandbox'

export const [submit, goOn] = ['জমা দিন', 'এগিয়ে যান']

export const slots = (phone: FrameLocator) => phone.locator('.card-photos-frame')

/** Photographs both sides of the card. The camera opens by itself for the second side. */
export async function photographCard(phone: FrameLocator) {
  await slots(phone).first().click()
  for (const _side of ['front', 'back']) {
    await button(phone, Labels.takePhoto).click()
    await button(phone, Labels.crop).click()
    await button(phone, submit).click()
  }
  await expect(slots(phone).locator('img')).toHaveCount(2)
}

export async function goOnToSelfie(phone: FrameLocator) {
  await button(phone, goOn).click()
  await expect(phone.getByText('Mst. Rahima Begum')).toBeVisible()
  await button(phone, goOn).click()
  await expect(phone.getByRole('heading', { name: 'সেলফি তোলার পদ্ধতি' })).toBeVisible()
}
