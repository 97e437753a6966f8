import { pos } from '../../../common/api/addresses'
import { Refusal, throwMissing } from '../../../common/api/api_failure'
import { readEnvelope } from '../../../common/api/envelope'
import { formOf, withQuery } from '../../../common/api/form_and_query'
import { isSameText } from '../../../common/api/is_same_text'
import { JsonFields } from '../../../common/api/json_fields'
import { knownFailures } from '../../../common/api/known_failures'
import { PosClient } from '../../../common/api/pos_client'
import { requireAccepted } from '../../../common/api/require_accepted'
import type { Picture } from '../../../platform/pictures'
import { type Banner, readBanner, readStockPicture, type StockPicture } from './banner'
import { type DashboardRequest, readStoreDashboard, type StoreDashboard } from './dashboard_reply'
import { type HomePageSection, readHomePageSection, readSystemSection, type SystemSection } from './home_page'
import { readSocialLinks, type SocialLinks } from './social_links'
import { readStoreSettings, type StoreSettings } from './store_settings'

/** The settings that the owner can change. Undefined settings stay as they are. */
export type StoreSettingsEdit = Pick<StoreSettings, 'isWebstorePublished' | 'name' | 'subDomain'>

/** The online store's requests to the back-end. All methods throw if the request fails. */
export class StoreRequests {
  async getSettings(): Promise<StoreSettings | undefined> {
    return (await get(pos`webstore-settings`)).object('webstore_settings', readStoreSettings)
  }

  /** Changes the settings. Any reply with a code is a refusal, even if the code is 200. */
  async postSettings(edit: StoreSettingsEdit): Promise<void> {
    const { isWebstorePublished, name, subDomain } = edit
    const form = formOf({ is_webstore_published: isWebstorePublished, name, sub_domain: subDomain })
    const answer = await PosClient.post(pos`webstore-settings`, undefined, form)
    const { code, message } = readEnvelope(answer)
    if (code !== undefined) throw new Refusal(message || knownFailures.generic)
  }

  async postAddress(address: string): Promise<void> {
    requireAccepted(await PosClient.post(pos`address`, undefined, formOf({ address })))
  }

  async postLogo(logo: Picture): Promise<void> {
    requireAccepted(await PosClient.post(pos`change-logo`, undefined, formOf({ logo })))
  }

  /** Switches the SMS about orders on if they are off, and off if they are on. */
  async flipSms(): Promise<void> {
    requireAccepted(await PosClient.postPatiently(pos`toggle-webstore-sms-activation`))
  }

  async getDashboard(request: DashboardRequest): Promise<StoreDashboard> {
    const { frequency, date, week, month, year } = request
    const url = withQuery(pos`webstore-dashboard`, { frequency, date, week, month, year })
    return (await get(url)).object('webstore_dashboard', readStoreDashboard) ?? throwMissing()
  }

  async getBanners(): Promise<Banner[]> {
    return (await get(pos`webstore/banners`)).list('banners', readBanner) ?? throwMissing()
  }

  /** Adds a banner, or changes it if it has an id. Its picture stays unless another one was picked. */
  async saveBanner(banner: Banner): Promise<void> {
    const { id, bannerId, picked, isPublished, description, title } = banner
    const url = id === undefined ? pos`webstore/store-banner` : pos`webstore/banners/${id}`
    const form = formOf({
      banner_id: picked ? picked.id : bannerId,
      is_published: isPublished,
      description,
      title,
      image: picked?.image,
    })
    requireAccepted(await PosClient.post(url, undefined, form))
  }

  /** Finds a banner that was added although the reply got lost. `known` holds the banners from before. */
  async findAddedBanner(sent: Banner, known: readonly Banner[]): Promise<Banner | undefined> {
    const banners = await this.getBanners()
    return banners.find(banner => isAddedAs(sent, banner) && !known.some(({ id }) => id === banner.id))
  }

  async getStockPictures(): Promise<StockPicture[]> {
    return (await get(pos`webstore/banner-list`)).list('data', readStockPicture) ?? throwMissing()
  }

  /** Returns the entries of the home page from top to bottom. */
  async getHomePage(): Promise<HomePageSection[]> {
    const reply = await get(pos`webstore-theme-settings/settings`)
    return reply.list('data', readHomePageSection) ?? throwMissing()
  }

  /** `settings` is the home page as JSON text. */
  async saveHomePage(settings: string): Promise<void> {
    const theme = { theme_id: 1, settings }
    withMessage(requireAccepted(await PosClient.put(pos`webstore-theme-settings`, theme)))
  }

  async getSystemSections(): Promise<SystemSection[]> {
    const reply = await get(pos`webstore-theme-settings/system-defined`)
    return reply.list('data', readSystemSection) ?? throwMissing()
  }

  /** Undefined if the shop has no links. */
  async getSocialLinks(): Promise<SocialLinks | undefined> {
    const reply = withMessage(await get(pos`webstore-theme-settings/social-settings`))
    return reply.object('data', readSocialLinks)
  }

  /** Undefined links stay as they are. */
  async saveSocialLinks(links: Partial<SocialLinks>): Promise<void> {
    const url = pos`webstore-theme-settings/social-settings`
    withMessage(requireAccepted(await PosClient.put(url, links)))
  }
}

/**
 * Returns true if `banner` has the content that was sent. The shop's own picture can't be compared, since it
 * gets another address when it is saved.
 */
const isAddedAs = (sent: Banner, banner: Banner) =>
  isSameText(banner.title, sent.title) &&
  isSameText(banner.description, sent.description) &&
  sent.isPublished === banner.isPublished &&
  (sent.picked?.image !== undefined || sent.picked?.id === banner.bannerId)

async function get(url: string): Promise<JsonFields> {
  return new JsonFields(await PosClient.get(url))
}

/** Throws if the reply has no message: some replies are only valid with one. */
function withMessage(reply: JsonFields): JsonFields {
  if (reply.text('message') === undefined) throwMissing()
  return reply
}
