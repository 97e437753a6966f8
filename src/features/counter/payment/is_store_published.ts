import { KeptStoreSettings } from '../../online_store/data/kept_store_settings'

/**
 * A published online store sells from the same shelf, so that nothing may be sold there unseen. As far as the phone knows:
 * it is asked where nobody else answers.
 */
export async function isStorePublished(): Promise<boolean> {
  return (await new KeptStoreSettings().get())?.isWebstorePublished === 1
}
