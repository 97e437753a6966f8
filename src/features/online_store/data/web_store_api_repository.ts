import { acceptedWrite } from '../../../common/api/accepted_write'
import { pos } from '../../../common/api/addresses'
import { missing, Refusal } from '../../../common/api/api_failure'
import { readEnvelope } from '../../../common/api/envelope'
import { formOf, withQuery } from '../../../common/api/form_and_query'
import { JsonFields } from '../../../common/api/json_fields'
import { PosClient } from '../../../common/api/pos_client'
import { Constants } from '../../../common/formats/constants'
import type { Picture } from '../../../platform/pictures'
import {
  readStockBanner,
  readWebStoreBanner,
  type StockBanner,
  type WebStoreBanner,
} from './web_store_banner'
import {
  readSystemDefineResponse,
  readWebStoreSocialSettings,
  readWebStoreThemeSettings,
  type SystemDefineResponse,
  type WebStoreSocialSettings,
  type WebStoreThemeSettings,
} from './web_store_theme'
import {
  readWebstoreDashboard,
  type WebStoreDashboardRequest,
  type WebstoreDashboard,
} from './webstore_dashboard'
import { readWebstoreSettings, type WebstoreSettings } from './webstore_settings'

/** What the owner can change; what is absent stays as it is. */
export type WebStoreSettingsEdit = Pick<WebstoreSettings, 'isWebstorePublished' | 'name' | 'subDomain'>

/** The online store's side of the back-end. What fails reaches the caller. */
export class WebStoreApiRepository {
  async getWebStoreSettings(): Promise<WebstoreSettings | undefined> {
    return (await get(pos`webstore-settings`)).object('webstore_settings', readWebstoreSettings)
  }

  /** An answer with a code is a refusal, whatever the code. */
  async postWebStoreSettingsEdit(edit: WebStoreSettingsEdit): Promise<void> {
    const { isWebstorePublished, name, subDomain } = edit
    const form = formOf({ is_webstore_published: isWebstorePublished, name, sub_domain: subDomain })
    const answer = await PosClient.post(pos`webstore-settings`, undefined, form)
    const { code, message } = readEnvelope(answer)
    if (code !== undefined) throw new Refusal(message || Constants.genericError)
  }

  async postWebStoreAddress(address: string): Promise<void> {
    acceptedWrite(await PosClient.post(pos`address`, undefined, formOf({ address })))
  }

  async postPartnerLogo(logo: Picture): Promise<void> {
    acceptedWrite(await PosClient.post(pos`change-logo`, undefined, formOf({ logo })))
  }

  /** Switches the SMS on orders on when they are off, and off when they are on. */
  async postSMSToggle(): Promise<void> {
    acceptedWrite(await PosClient.post(pos`toggle-webstore-sms-activation`))
  }

  async getDashboard(request: WebStoreDashboardRequest): Promise<WebstoreDashboard> {
    const { frequency, date, week, month, year } = request
    const url = withQuery(pos`webstore-dashboard`, { frequency, date, week, month, year })
    return (await get(url)).object('webstore_dashboard', readWebstoreDashboard) ?? missing()
  }

  async getBannerList(): Promise<WebStoreBanner[]> {
    return (await get(pos`webstore/banners`)).list('banners', readWebStoreBanner) ?? missing()
  }

  /** Adds a banner that has no id yet. */
  async updateBannerInfo(banner: WebStoreBanner): Promise<void> {
    const { id, bannerId, isPublished, description, title, image } = banner
    const url = id === undefined ? pos`webstore/store-banner` : pos`webstore/banners/${id}`
    const form = formOf({ banner_id: bannerId, is_published: isPublished, description, title, image })
    acceptedWrite(await PosClient.post(url, undefined, form))
  }

  async getBannerImageList(): Promise<StockBanner[]> {
    return (await get(pos`webstore/banner-list`)).list('data', readStockBanner) ?? missing()
  }

  /** The home page from top to bottom. */
  async getWebStoreThemeSettings(): Promise<WebStoreThemeSettings[]> {
    const reply = await get(pos`webstore-theme-settings/settings`)
    return reply.list('data', readWebStoreThemeSettings) ?? missing()
  }

  /** `settings` is the home page as JSON text. */
  async setWebStoreThemeSettings(settings: string): Promise<void> {
    const theme = { theme_id: 1, settings }
    withMessage(acceptedWrite(await PosClient.put(pos`webstore-theme-settings`, theme)))
  }

  async getWebStoreThemeSystemData(): Promise<SystemDefineResponse[]> {
    const reply = await get(pos`webstore-theme-settings/system-defined`)
    return reply.list('data', readSystemDefineResponse) ?? missing()
  }

  /** Nothing of a shop that has none. */
  async getWebStoreSocialSettings(): Promise<WebStoreSocialSettings | undefined> {
    const reply = withMessage(await get(pos`webstore-theme-settings/social-settings`))
    return reply.object('data', readWebStoreSocialSettings)
  }

  /** What isn't given stays as it is. */
  async setWebStoreSocialSettings(links: Partial<WebStoreSocialSettings>): Promise<void> {
    const url = pos`webstore-theme-settings/social-settings`
    withMessage(acceptedWrite(await PosClient.put(url, links)))
  }
}

async function get(url: string): Promise<JsonFields> {
  return new JsonFields(await PosClient.get(url))
}

/** Some replies count only with a message. */
function withMessage(reply: JsonFields): JsonFields {
  if (reply.text('message') === undefined) missing()
  return reply
}
