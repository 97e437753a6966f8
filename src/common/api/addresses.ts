import { FlavorConfiguration } from './configurations/flavor_configuration'

/** Makes an address of a path, its values encoded: pos`orders/${id}/logs`. */
type Address = (path: TemplateStringsArray, ...values: (string | number)[]) => string

/** The service that does nearly everything, for paths that none of the tags below begins. */
export const mainService = below(() => config().baseUrl)
/** Who the shop owner is: his token and his profile. */
export const accountService = below(() => config().accountUrl)

export const pos = below(() => mainService`pos/v1/`)
/** With the second slash by which the back-end knows most of these paths; the others are spelt with `mainService`. */
export const accounting = below(() => mainService`/v2/accounting/`)
export const partners = below(() => mainService`v1/partners/`)

function below(base: () => string): Address {
  return (path, ...values) => base() + String.raw({ raw: path }, ...values.map(encodeURIComponent))
}

function config() {
  if (!FlavorConfiguration.config) throw new Error('an address was read before the flavor was known')
  return FlavorConfiguration.config
}
