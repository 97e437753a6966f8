import type { KeptPictures } from './pictures.ts'
import { freshSettings, type SettingsRecord } from './settings.ts'

/** All that the back-end knows. Each subsystem's file offers its share and the routes that change it. */
export interface Shop {
  partnerId: number
  pictures: KeptPictures
  settings: SettingsRecord
}

export interface ResetOptions {
  /** Size of the catalogue. */
  products?: number
}

export function freshShop(_options: ResetOptions = {}): Shop {
  return { partnerId: 2718, pictures: new Map(), settings: freshSettings() }
}
