import { KeptStoreSettings } from '../../online_store/data/kept_store_settings'

/**
 * Returns true if the online store is published. It sells the same stock, so the back-end has to know of each
 * sale at once. Reads the phone's copy of the settings, which also works without a network.
 */
export async function isStorePublished(): Promise<boolean> {
  return (await new KeptStoreSettings().get())?.isWebstorePublished === 1
}
