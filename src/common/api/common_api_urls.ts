import { FlavorConfiguration } from './configurations/flavor_configuration'
import { urlPath } from './url_path'

let baseUrl: string | undefined
let baseUrlAccounts: string | undefined

/** The addresses of the two services. Each is fixed when it is first read. */
export class CommonAPIUrls {
  static readonly instance = new CommonAPIUrls()
  readonly tokenRefresh = 'v3/token/refresh'

  static get baseUrl(): string {
    baseUrl ??= config().getBaseUrl
    return baseUrl
  }

  static get baseUrlAccounts(): string {
    baseUrlAccounts ??= config().getAccountUrl
    return baseUrlAccounts
  }

  getTrainingUrl(key: string) {
    return CommonAPIUrls.baseUrl + urlPath`v3/training-videos?key=${key}`
  }
}

function config() {
  if (!FlavorConfiguration.config) throw new Error('an address was read before the flavor was known')
  return FlavorConfiguration.config
}
