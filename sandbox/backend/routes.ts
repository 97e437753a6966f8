import type { ApiRequest } from './api_request.ts'
import type { Shop } from './shop.ts'

/** Answers a request: returns the reply's JSON or a whole `Response`, or throws a `Refusal`. */
export type Handler = ((call: ApiRequest, shop: Shop) => unknown) & { needsNoToken?: true }

/** Handlers by method and path, such as `GET pos/v1/products/:id`. */
export type Routes = Record<string, Handler>

/** Marks the handler of a request that the module sends without a token. */
export function withoutToken(handler: Handler): Handler {
  return Object.assign(handler, { needsNoToken: true as const })
}

interface Match {
  handler: Handler
  params: Record<string, string>
}

/** Finds the handler of a request. A route without placeholders takes precedence. */
export function findRoute(routes: Routes, method: string, path: string): Match | undefined {
  const exact = `${method} ${path}`
  if (Object.hasOwn(routes, exact)) return { handler: routes[exact]!, params: {} }
  for (const [route, handler] of Object.entries(routes)) {
    const params = matchPath(route, exact)
    if (params) return { handler, params }
  }
  return undefined
}

/** Converts a path such as `pos/v1/*` to a regular expression, without superfluous slashes. */
export function pathPattern(path: string): RegExp {
  const parts = path.split('/').filter(part => part !== '')
  const escaped = parts.join('/').replace(/[.+?^${}()|[\]\\]/g, '\\$&')
  return new RegExp(`^${escaped.replaceAll('*', '.*')}$`)
}

function matchPath(route: string, asked: string): Record<string, string> | undefined {
  const wanted = route.split('/')
  const given = asked.split('/')
  if (wanted.length !== given.length) return undefined
  const params: Record<string, string> = {}
  for (const [index, part] of wanted.entries()) {
    if (part.startsWith(':')) params[part.slice(1)] = decodeURIComponent(given[index]!)
    else if (part !== given[index]) return undefined
  }
  return params
}
