import type { Call } from './call.ts'
import type { Shop } from './shop.ts'

/** What a handler gives back is the reply's JSON; a `Response` goes out as it is; a `Refusal` is thrown. */
export type Handler = ((call: Call, shop: Shop) => unknown) & { needsNoToken?: true }

/** By method and path: `GET pos/v1/products/:id`. */
export type Routes = Record<string, Handler>

/** For the few requests that the module sends without a token. */
export function withoutToken(handler: Handler): Handler {
  return Object.assign(handler, { needsNoToken: true as const })
}

interface Match {
  handler: Handler
  params: Record<string, string>
}

/** A path without places wins over one with places. */
export function findRoute(routes: Routes, method: string, path: string): Match | undefined {
  const exact = `${method} ${path}`
  if (Object.hasOwn(routes, exact)) return { handler: routes[exact]!, params: {} }
  for (const [route, handler] of Object.entries(routes)) {
    const params = matchPath(route, exact)
    if (params) return { handler, params }
  }
  return undefined
}

/** `pos/v1/*` as a test writes it; spare slashes don't count. */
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
