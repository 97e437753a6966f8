import { FlavorConfiguration } from './configurations/flavor_configuration'

/** Returns the URL of a path and encodes the values in it: pos`orders/${id}/logs`. */
type Address = (path: TemplateStringsArray, ...values: (string | number)[]) => string

/** The main service, for paths that don't begin with one of the tags below. */
export const mainService = below(() => config().baseUrl)
/** The service for the owner's token and profile. */
export const accountService = below(() => config().accountUrl)

export const pos = below(() => mainService`pos/v1/`)
/** Has a double slash, which the back-end expects in most of these paths. The others use `mainService`. */
export const accounting = below(() => mainService`/v2/accounting/`)
export const partners = below(() => mainService`v1/partners/`)

function below(base: () => string): Address {
  return (path, ...values) => base() + String.raw({ raw: path }, ...values.map(encodeURIComponent))
}

function config() {
  if (!FlavorConfiguration.config) throw new Error('an address was read before the flavor was known')
  return FlavorConfiguration.config
}
