import { AppPreference } from '../../common/host/preferences/app_preference'

const key = 'WEB_STORE_DASHBOARD_INITIATE'

/** Returns true if the owner has ever opened the dashboard. Before that, the store opens its checklist. */
export async function hasOpenedDashboard(): Promise<boolean> {
  return (await AppPreference.getValue(key))?.toLowerCase() === 'true'
}

export const markDashboardOpened = () => AppPreference.setValue(key, 'true')
