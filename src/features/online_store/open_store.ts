import { LaunchUtils } from '../../common/host/launch_utils'
import type { WebStoreRepository } from './data/web_store_repository'

/** Shows the owner what his customers see. A store that can't be found is left alone. */
export async function openStore(repository: WebStoreRepository): Promise<void> {
  const link = await repository.getWebLink()
  if (link) await LaunchUtils.openUrl(addressOf(link)).catch(console.error)
}

/** An own domain is often given by its name alone. */
export const addressOf = (link: string) => (/^https?:\/\//i.test(link) ? link : `https://${link}`)
