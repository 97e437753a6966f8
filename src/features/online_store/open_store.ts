import type { Handle } from '../../app/page_stack'
import { LaunchUtils } from '../../common/host/launch_utils'
import type { StoreRepository } from './data/store_repository'

/** Shows the owner what his customers see, unless he has left the page meanwhile. A store that can't be found is left alone. */
export async function openStore(page: Handle, repository: StoreRepository): Promise<void> {
  const link = await repository.getWebLink()
  if (link && page.isOnTop) await LaunchUtils.openUrl(addressOf(link)).catch(console.error)
}

/** An own domain is often given by its name alone. */
export const addressOf = (link: string) => (/^https?:\/\//i.test(link) ? link : `https://${link}`)
