import { readFile } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { join } from 'node:path'
import { Readable } from 'node:stream'
import type { Connect, Plugin } from 'vite'
import { Backend } from './backend/backend.ts'

/**
 * Serves the sandbox: the host page at `/`, the module at `/module/`, every other page in `dist/` under the
 * name of its folder, and the back-end. Adds nothing to the built module.
 */
export function sandbox(): Plugin {
  return {
    name: 'sandbox',
    // Reachable as `127.0.0.1` and as `localhost`: the terms of payment gateways need a second origin.
    config: (_, { isPreview }) =>
      isPreview
        ? { build: { outDir: 'dist' }, preview: { host: '127.0.0.1' } }
        : { server: { host: '127.0.0.1' } },
    configurePreviewServer({ config, middlewares }) {
      middlewares.use(backendMiddleware())
      middlewares.use(async (request, response, next) => {
        const page = pageOf(request)
        if (page === '/') request.url = `/host/${request.url!.slice(1)}`
        if (!page || page === '/') return next()
        const html = await readFile(join(config.root, 'dist', page, 'index.html'), 'utf8').catch(
          () => undefined,
        )
        if (html === undefined) return next()
        response.setHeader('content-type', 'text/html; charset=utf-8')
        response.end(addPhoneScript(html))
      })
    },
    // The development server (`npx vite`) serves each page at the path of its source file.
    configureServer({ middlewares }) {
      const sources: Record<string, string> = {
        '/': '/sandbox/host/index.html',
        '/module/': '/index.html',
        '/gallery/': '/sandbox/gallery/index.html',
      }
      middlewares.use(backendMiddleware())
      middlewares.use((request, response, next) => {
        const page = pageOf(request) ?? ''
        const source = sources[page]
        if (!source) return next()
        response.writeHead(302, { location: source + request.url!.slice(page.length) })
        response.end()
      })
    },
    transformIndexHtml: (html, { server }) => (server ? addPhoneScript(html) : html),
  }
}

/** Returns the path of a page, such as `/` or `/module/`. Undefined if the path doesn't end in a slash. */
function pageOf(request: IncomingMessage) {
  return /^(\/(?:\w+\/)?)(?:\?|$)/.exec(request.url ?? '')?.[1]
}

/** Adds a script that connects the page with the simulated phone before the page's own scripts run. */
function addPhoneScript(html: string) {
  return html.replace('<head>', '<head><script>parent.host?.start(window)</script>')
}

function backendMiddleware(): Connect.NextHandleFunction {
  const backend = new Backend({ hasPrinter: true })
  return async (request, response, next) => {
    const address = backendPath(request.url ?? '')
    if (!/^\/(api|accounts|pictures|videos|terms|control)\//.test(address)) return next()
    try {
      await send(response, await backend.answer(toRequest(request), address))
    } catch (error) {
      next(error)
    }
  }
}

/**
 * Returns the back-end's path for a request. A phone's web view answers two kinds of addresses itself:
 * requests to the internet, and files on the phone, for which the sandbox has pictures.
 */
function backendPath(url: string) {
  const [path = '', query] = url.split('?')
  if (path === '/_capacitor_http_interceptor_') {
    const { pathname, search } = new URL(new URLSearchParams(query).get('u')!)
    return pathname + search
  }
  return path.startsWith('/_capacitor_file_/') ? `/pictures/${path.slice(path.lastIndexOf('/') + 1)}` : url
}

function toRequest(request: IncomingMessage): Request {
  const { method = 'GET', url = '/' } = request
  // The browser replaces the module's `User-Agent` with its own, so the module's comes in another header.
  const { 'x-cap-user-agent': userAgent, ...headers } = request.headers
  if (userAgent) headers['user-agent'] = String(userAgent)
  const hasBody = method !== 'GET' && method !== 'HEAD'
  return new Request(new URL(url.replace(/^\/+/, '/'), 'http://localhost'), {
    method,
    headers: Object.entries(headers).map(([name, value]) => [name, String(value)]),
    ...(hasBody && { body: Readable.toWeb(request) as ReadableStream, duplex: 'half' }),
  })
}

/** Sends a response. Breaks the connection at once for status 0, or after the headers if the body fails. */
async function send(response: ServerResponse, answer: Response) {
  if (answer.status === 0) {
    response.destroy()
    return
  }
  response.writeHead(answer.status, Object.fromEntries(answer.headers)).flushHeaders()
  try {
    response.end(Buffer.from(await answer.arrayBuffer()))
  } catch {
    response.destroy()
  }
}
