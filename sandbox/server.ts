import { readFile } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { join } from 'node:path'
import { Readable } from 'node:stream'
import type { Connect, Plugin } from 'vite'
import { Backend } from './backend/backend.ts'

/**
 * Serves the sandbox: the host page at `/`, the module at `/module/`, any other page built into `dist/` under
 * its folder's name, and the back-end. The built module itself knows nothing of it.
 */
export function sandbox(): Plugin {
  return {
    name: 'sandbox',
    // By its number the machine answers to both of its names: the terms of payment services come under the other one.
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
        response.end(withPhone(html))
      })
    },
    // The development server (`npx vite`) keeps the pages where their sources lie.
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
    transformIndexHtml: (html, { server }) => (server ? withPhone(html) : html),
  }
}

/** `/` or `/module/`: an address that ends in a slash asks for a page. */
function pageOf(request: IncomingMessage) {
  return /^(\/(?:\w+\/)?)(?:\?|$)/.exec(request.url ?? '')?.[1]
}

/** The phone's web view makes its native side known before the page's own scripts run; so does the host page. */
function withPhone(html: string) {
  return html.replace('<head>', '<head><script>parent.host?.start(window)</script>')
}

function backendMiddleware(): Connect.NextHandleFunction {
  const backend = new Backend({ hasPrinter: true })
  return async (request, response, next) => {
    const address = addressee(request.url ?? '')
    if (!/^\/(api|accounts|pictures|videos|terms|control)\//.test(address)) return next()
    try {
      await send(response, await backend.answer(toRequest(request), address))
    } catch (error) {
      next(error)
    }
  }
}

/**
 * A web view answers two kinds of addresses below its page's own: what the page reads from the world, and the phone's
 * files, of which the desk has its pictures.
 */
function addressee(url: string) {
  const [path = '', query] = url.split('?')
  if (path === '/_capacitor_http_interceptor_') {
    const { pathname, search } = new URL(new URLSearchParams(query).get('u')!)
    return pathname + search
  }
  return path.startsWith('/_capacitor_file_/') ? `/pictures/${path.slice(path.lastIndexOf('/') + 1)}` : url
}

function toRequest(request: IncomingMessage): Request {
  const { method = 'GET', url = '/' } = request
  // The browser sends its own name in the place of the module's, which comes beside it.
  const { 'x-cap-user-agent': userAgent, ...headers } = request.headers
  if (userAgent) headers['user-agent'] = String(userAgent)
  const hasBody = method !== 'GET' && method !== 'HEAD'
  return new Request(new URL(url.replace(/^\/+/, '/'), 'http://localhost'), {
    method,
    headers: Object.entries(headers).map(([name, value]) => [name, String(value)]),
    ...(hasBody && { body: Readable.toWeb(request) as ReadableStream, duplex: 'half' }),
  })
}

/** The line breaks at once with status 0, and behind the headers with a body that fails. */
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
