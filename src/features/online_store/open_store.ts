import type { Handle } from '../../app/page_stack'
import { LaunchUtils } from '../../common/host/launch_utils'
import type { StoreRepository } from './data/store_repository'

/**
 * Opens the online store in the browser. Does nothing if its link isn't known, or if the owner has left
 * `page` before the link arrives.
 */
export async function openStore(page: Handle, repository: StoreRepository): Promise<void> {
  const link = await repository.getWebLink()
  if (link && page.isOnTop) await LaunchUtils.openUrl(addressOf(link)).catch(console.error)
}

/** Adds "https://" if it is missing, as it often is when the shop has its own domain. */
export const addressOf = (link: string) => (/^https?:\/\//i.test(link) ? link : `https://${link}`)
