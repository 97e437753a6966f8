import { AppPreference } from '../../common/host/preferences/app_preference'

const key = 'WEB_STORE_DASHBOARD_INITIATE'

/** Whether the owner has come as far as his store's dashboard. Until then the store opens with its checklist. */
export async function isStoreIntroduced(): Promise<boolean> {
  return (await AppPreference.getValue(key))?.toLowerCase() === 'true'
}

export const endStoreIntroduction = () => AppPreference.setValue(key, 'true')
