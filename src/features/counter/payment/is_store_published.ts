import { CachedStoreSettings } from '../../online_store/data/cached_store_settings'

/**
 * Returns true if the online store is published. It sells the same stock, so the back-end has to know of each
 * sale at once. Reads the phone's copy of the settings, which also works without a network.
 */
export async function isStorePublished(): Promise<boolean> {
  return (await new CachedStoreSettings().get())?.isWebstorePublished === 1
}
