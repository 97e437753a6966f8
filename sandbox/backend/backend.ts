import { setTimeout as sleep } from 'node:timers/promises'
import { accountRoutes } from './accounting/account_routes.ts'
import { entryRoutes } from './accounting/entry_routes.ts'
import { homeRoutes } from './accounting/home_routes.ts'
import { type ApiRequest, readBody } from './api_request.ts'
import { categoryRoutes } from './catalogue/category_routes.ts'
import { collectionRoutes } from './catalogue/collection_routes.ts'
import { productRoutes } from './catalogue/product_routes.ts'
import { addCustomer, customerRoutes } from './counter/customers.ts'
import { instalmentSales } from './counter/instalment_sales.ts'
import { ownQr } from './counter/own_qr.ts'
import { qrPayments } from './counter/qr_payments.ts'
import { delivery } from './delivery.ts'
import { identity } from './identity.ts'
import { webstoreBanners } from './online_store/banners.ts'
import { webstoreDashboard } from './online_store/dashboard.ts'
import { webstoreHomePage } from './online_store/home_page.ts'
import { webstoreSettings } from './online_store/settings.ts'
import { partner } from './partner.ts'
import { applicationRoutes } from './payments/application.ts'
import { choiceRoutes } from './payments/choices.ts'
import { gatewayRoutes } from './payments/gateways.ts'
import { paymentStatus } from './payments/merchant.ts'
import { surveyRoutes } from './payments/survey.ts'
import { answerTerms } from './payments/terms.ts'
import { transactionRoutes } from './payments/transactions.ts'
import { answerPicture } from './pictures.ts'
import { type PreparedAnswer, PreparedAnswers } from './prepared_answers.ts'
import { Refusal } from './refuse.ts'
import { findRoute, type Routes } from './routes.ts'
import { orderRoutes } from './sales_book/order_routes.ts'
import { salesBook } from './sales_book/sales_book.ts'
import { settings } from './settings.ts'
import { freshShop, type ResetOptions, type Shop } from './shop.ts'
import { checkToken, tokens } from './tokens.ts'
import { answerPlayer, trainingVideos } from './training_videos.ts'

/** The routes of each service. A new file of routes is added here. */
const services: Record<string, Routes> = {
  api: {
    ...trainingVideos,
    ...settings,
    ...webstoreSettings,
    ...delivery,
    ...webstoreBanners,
    ...webstoreHomePage,
    ...webstoreDashboard,
    ...productRoutes,
    ...categoryRoutes,
    ...collectionRoutes,
    ...accountRoutes,
    ...entryRoutes,
    ...homeRoutes,
    ...ownQr,
    ...orderRoutes,
    ...salesBook,
    ...customerRoutes,
    ...qrPayments,
    ...instalmentSales,
    ...identity,
    ...surveyRoutes,
    ...gatewayRoutes,
    ...applicationRoutes,
    ...choiceRoutes,
    ...transactionRoutes,
  },
  accounts: { ...tokens, ...partner },
}

/** A logged request, as returned by `GET /control/requests`. */
export interface LoggedRequest {
  time: number
  method: string
  path: string
  query: Record<string, string>
  headers: Record<string, string>
  fields: [name: string, text: string][]
  files: { name: string; filename: string; size: number }[]
  json: unknown
  /** Undefined until the request is answered. */
  status?: number
}

/**
 * Simulates the back-end of one shop: its two services and its pictures. Tests control it through
 * `/control/`. All data is kept in memory.
 */
export class Backend {
  #shop: Shop
  #prepared = new PreparedAnswers()
  #log: LoggedRequest[] = []

  constructor(options?: ResetOptions) {
    this.#shop = freshShop(options)
  }

  /** Answers a request. `rawPath` is the path as sent, since a `Request` normalises its URL. */
  answer = async (request: Request, rawPath: string): Promise<Response> => {
    const [address = '', search = ''] = splitOnce(rawPath, '?')
    const query = new URLSearchParams(search)
    if (address.startsWith('/control/')) return this.#control(request, address)
    if (address.startsWith('/pictures/')) return answerPicture(address, query, this.#shop.pictures)
    if (address.startsWith('/videos/')) return answerPlayer()
    if (address.startsWith('/terms/')) return answerTerms(address)
    const [, service = '', , ...rest] = address.split('/')
    const path = rest.filter(part => part !== '').join('/')
    const { method, headers } = request
    const logged: LoggedRequest = {
      time: Date.now(),
      method,
      path: address,
      query: Object.fromEntries(query),
      headers: Object.fromEntries(headers),
      fields: [],
      files: [],
      json: undefined,
    }
    // Logged before the body is read, so that a request with a long body keeps its place in the log.
    this.#log.push(logged)
    const body = await readBody(request)
    const files = body.files.map(([name, file]) => ({ name, filename: file.name, size: file.size }))
    Object.assign(logged, body, { files })
    const call: ApiRequest = { method, path, params: {}, query, headers, ...body }
    const response = await this.#answerAsPrepared(service, call)
    logged.status = response.status
    return response
  }

  /** Replaces the global `fetch` in unit tests, so that the module's requests arrive here. */
  fetch = async (address: string, options?: RequestInit): Promise<Response> => {
    const { pathname, search } = new URL(address, 'http://sandbox')
    const answer = await this.answer(new Request(`http://sandbox${pathname}`, options), pathname + search)
    if (answer.status === 0) throw new TypeError('Failed to fetch')
    return answer
  }

  async #answerAsPrepared(service: string, call: ApiRequest): Promise<Response> {
    const prepared = this.#prepared.take(call.method, call.path)
    const isActing = prepared?.body === undefined && (prepared?.status === undefined || prepared.isLost)
    const response = isActing ? await this.#serve(service, call) : preparedResponse(prepared)
    if (prepared?.delay) await sleep(prepared.delay)
    if (!prepared?.isLost) return response
    return prepared.status === undefined ? withBrokenBody(response) : preparedResponse(prepared)
  }

  async #serve(service: string, call: ApiRequest): Promise<Response> {
    try {
      const found = findRoute(services[service] ?? {}, call.method, call.path)
      if (!found) throw new Refusal(404, `Nothing answers ${call.method} ${call.path}`)
      if (!found.handler.needsNoToken) checkToken(call)
      const reply = await found.handler({ ...call, params: found.params }, this.#shop)
      return reply instanceof Response ? reply : Response.json(reply)
    } catch (error) {
      if (error instanceof Refusal) return Response.json(error.body, { status: error.status })
      console.error(error)
      return Response.json({ code: 500, message: String(error) }, { status: 500 })
    }
  }

  async #control(request: Request, address: string): Promise<Response> {
    switch (`${request.method} ${address}`) {
      case 'GET /control/requests':
        return Response.json(this.#log)
      case 'DELETE /control/requests':
        this.#log = []
        break
      case 'POST /control/answers': {
        const answer = (await request.json()) as PreparedAnswer
        if (typeof answer.path !== 'string') return new Response('The path is missing', { status: 400 })
        this.#prepared.add(answer)
        break
      }
      case 'GET /control/merchant':
        return Response.json(paymentStatus(this.#shop.merchant))
      case 'POST /control/merchant':
        this.#shop.merchant.isIdentityChecked = true
        break
      case 'POST /control/customers':
        return Response.json(addCustomer(this.#shop.customers, await request.json()))
      case 'POST /control/reset': {
        const text = await request.text()
        this.#shop = freshShop(text ? (JSON.parse(text) as ResetOptions) : {})
        this.#prepared = new PreparedAnswers()
        this.#log = []
        break
      }
      default:
        return new Response(`No control ${request.method} ${address}`, { status: 404 })
    }
    return new Response(null, { status: 204 })
  }
}

function preparedResponse({ status = 200, body = { code: status } }: PreparedAnswer): Response {
  if (status === 0) return Response.error()
  const headers = { 'content-type': 'application/json' }
  const hasBody = ![204, 205, 304].includes(status)
  return new Response(hasBody ? (typeof body === 'string' ? body : JSON.stringify(body)) : null, {
    status,
    headers,
  })
}

/**
 * Returns the response with a body that breaks off. The headers still arrive: without any reply, a browser
 * may repeat the request itself.
 */
function withBrokenBody({ status, headers }: Response): Response {
  const body = new ReadableStream({ start: stream => stream.error(new Error('the line is broken')) })
  return new Response(body, { status, headers })
}

function splitOnce(text: string, mark: string): [string, string?] {
  const at = text.indexOf(mark)
  return at < 0 ? [text] : [text.slice(0, at), text.slice(at + 1)]
}
