import { beforeEach, describe, expect, it, vi } from 'vitest'
import { phone } from '../../../tests/played_phone'
import { AccountingClient } from './accounting_client'
import { failureText, mayHaveSucceeded } from './api_failure'
import { AppConfig } from './configurations/app_config'
import { FlavorConfiguration } from './configurations/flavor_configuration'
import { knownFailures } from './known_failures'
import { PosClient } from './pos_client'
import { StoredToken } from './stored_token'
import { StoredTokenClient } from './stored_token_client'

type BackEnd = (url: string, token: string | null, options: RequestInit) => Response | Promise<Response>

const silent = new Promise<never>(() => {})
let requests: string[]

beforeEach(() => {
  FlavorConfiguration.config = AppConfig.fromData('dev')
  let token = 'old'
  Object.assign(phone, { isConnected: true, messages: [] })
  phone.secrets.set('capacitor-storage_jwt', 'stored')
  phone.answers = {
    get_jwt: () => token,
    update_jwt: (renewed: string) => {
      token = renewed
    },
    get_version_code: 300700,
    get_user_id: '42',
    to_user_agent: 'Primo™ (Android)',
  }
})

function playBackEnd(answer: BackEnd) {
  requests = []
  vi.stubGlobal('fetch', async (url: string, options: RequestInit) => {
    const token = new Headers(options.headers).get('authorization')
    requests.push([options.method, url, token].join(' '))
    return answer(url, token, options)
  })
}

function reply(status: number, body?: unknown) {
  return new Response(body === undefined ? null : JSON.stringify(body), { status })
}

/** Resolves with the reply, or with the text of the failure. */
function outcome(call: Promise<unknown>) {
  return call.catch(error => `failed: ${failureText(error)}`)
}

const generic = 'failed: An Error Has Occurred!'
const untold = 'failed: '

describe('the result of a request', () => {
  const said = { message: 'said' }
  const cases: [
    status: number,
    body: object | undefined,
    pos: unknown,
    accounting: unknown,
    legacy: unknown,
  ][] = [
    [201, { id: 1 }, { id: 1 }, { id: 1 }, { id: 1 }],
    [202, { id: 1 }, 'failed: Unknown Error!', 'failed: Unknown Error!', { id: 1 }],
    [302, undefined, 'failed: Unknown Error!', 'failed: Unknown Error!', generic],
    [400, said, 'failed: said', 'failed: Unknown Error!', generic],
    [400, { message: { name: ['taken'] } }, generic, 'failed: Unknown Error!', generic],
    [403, said, 'failed: 403', { code: 403, message: 'said' }, generic],
    [404, said, 'failed: said', 'failed: said', generic],
    [404, {}, 'failed: Not Found Error!', 'failed: Not Found Error!', generic],
    [404, undefined, generic, generic, generic],
    [422, said, 'failed: said', 'failed: Unknown Error!', generic],
    [422, {}, 'failed: 422', 'failed: Unknown Error!', generic],
    [429, said, undefined, undefined, generic],
    [500, said, 'failed: Server Error!', 'failed: Server Error!', generic],
    [503, said, generic, generic, generic],
  ]
  it.each(cases)(
    'depends on the status and the client: %i %o',
    async (status, body, pos, accounting, legacy) => {
      playBackEnd(() => reply(status, body))
      expect(await outcome(PosClient.get('/a'))).toEqual(pos)
      expect(await outcome(AccountingClient.get('/a'))).toEqual(accounting)
      const logouts = phone.messages.filter(([name]) => name === 'logout_from_app')
      expect(logouts).toHaveLength(status === 429 ? 2 : 0)
      expect(await outcome(StoredTokenClient.get('/a', true))).toEqual(legacy)
      expect(phone.messages.filter(([name]) => name === 'logout_from_app')).toEqual(logouts)
    },
  )

  it('depends on the code of the reply in AccountingClient.put(), and in get() if requested', async () => {
    const judged: [body: object, byCode: unknown][] = [
      [
        { code: 403, data: 1 },
        { code: 403, data: 1 },
      ],
      [{ code: 422 }, 'failed: Unknown Error!'],
      [{ data: 1 }, generic],
    ]
    for (const [body, byCode] of judged) {
      playBackEnd(() => reply(200, body))
      expect(await outcome(AccountingClient.put('/a', {}))).toEqual(byCode)
      expect(await outcome(AccountingClient.get('/a', undefined, { isStatusCodeCheck: false }))).toEqual(
        byCode,
      )
      expect(await outcome(AccountingClient.post('/a', {}))).toEqual(body)
    }
  })

  it.each(['<h1>Server Error</h1>', '{"message":"Server Error"}', '{"code":0,"message":"Server Error"}'])(
    'does not count a change as refused after the 500 of a crashed back-end: %s',
    async text => {
      playBackEnd(() => new Response(text, { status: 500 }))
      expect(mayHaveSucceeded(await AccountingClient.put('/a', {}).catch(error => error))).toBe(true)
    },
  )
})

describe('an expired token', () => {
  const renewalUrl = `${import.meta.env.VITE_DEV_ACCOUNT_URL}v3/token/refresh`
  const renewals = () => requests.filter(request => request.includes(renewalUrl)).length
  const messages = (name: string) => phone.messages.filter(([sent]) => sent === name)

  /** Accepts only the token in `takes`. The renewal takes 20 milliseconds. */
  function playAccounts(renewal: object, takes = 'Bearer new') {
    playBackEnd(async (url, token) => {
      if (url !== renewalUrl)
        return token === takes ? reply(200, { code: 200, url }) : reply(401, { code: 401 })
      await new Promise(resolve => setTimeout(resolve, 20))
      return reply('code' in renewal ? 200 : 401, renewal)
    })
  }

  it('is renewed once for all requests, and each request is repeated', async () => {
    playAccounts({ code: 200, token: 'new' })
    const holder = StoredToken.ensureValid()
    const calls = [PosClient.get('/a'), PosClient.post('/b'), AccountingClient.get('/c'), holder]
    const urls = ['/a', '/b', '/c'].map(url => ({ code: 200, url }))
    expect(await Promise.all(calls.map(outcome))).toEqual([...urls, true])
    expect([renewals(), messages('update_jwt'), phone.secrets.get('capacitor-storage_jwt')]).toEqual([
      1,
      [['update_jwt', 'new']],
      'new',
    ])
    expect(requests).toHaveLength(7)
  })

  it('is not renewed again for a slow request that was sent before the renewal', async () => {
    playAccounts({ code: 200, token: 'new' })
    const answerAtOnce = fetch
    let answerSlowOne = () => {}
    vi.stubGlobal('fetch', async (url: string, options: RequestInit) => {
      const response = await answerAtOnce(url, options)
      if (url === '/slow' && response.status === 401) {
        await new Promise<void>(resolve => {
          answerSlowOne = resolve
        })
      }
      return response
    })
    const slow = AccountingClient.get('/slow')
    await PosClient.get('/a')
    answerSlowOne()
    expect(await slow).toEqual({ code: 200, url: '/slow' })
    expect(renewals()).toBe(1)
  })

  it('makes requests of AccountingClient fail with "Refresh In Progress" during its renewal', async () => {
    playAccounts({ code: 200, token: 'new' })
    const late = { delayedRefresh: true }
    const putOff = 'failed: Refresh In Progress'
    const calls = [
      AccountingClient.get('/a', undefined, late),
      AccountingClient.get('/b'),
      PosClient.get('/c'),
    ]
    expect(await Promise.all(calls.map(outcome))).toEqual([putOff, putOff, { code: 200, url: '/c' }])
    expect([renewals(), AccountingClient.isRenewing]).toEqual([1, false])
  })

  it.each([
    ['is refused', { code: 401 }, untold, untold, 1],
    ['is refused without a code', { message: 'Unauthenticated.' }, untold, untold, 1],
    ['returns no token', { code: 200 }, generic, undefined, 2],
    ['returns a token that is refused too', { code: 200, token: 'newer' }, generic, generic, 2],
    ['fails with a server error', { code: 500 }, 'failed: Server Error!', 'failed: Server Error!', 1],
  ])(
    'leads to a logout or a failure when its renewal %s',
    async (_, renewal, pos, accounting, posRequests) => {
      for (const [client, expected] of [
        [PosClient, pos],
        [AccountingClient, accounting],
      ] as const) {
        playAccounts(renewal)
        phone.messages = []
        phone.preferences.set('pos_settings', '{}')
        expect(await outcome(client.get('/a'))).toEqual(expected)
        expect(renewals()).toBe(1)
        if (client === PosClient) expect(requests).toHaveLength(posRequests + 1)
        const isRefused = accounting === untold
        expect(messages('logout_from_app')).toHaveLength(isRefused ? 1 : 0)
        await vi.waitFor(() => expect(phone.preferences.has('pos_settings')).toBe(!isRefused))
        expect(AccountingClient.isRenewing).toBe(false)
      }
    },
  )
})

describe('a request', () => {
  it('is sent with the stored token if the host does not answer within 5 seconds', async () => {
    vi.useFakeTimers()
    phone.answers = { get_jwt: silent, get_version_code: silent, get_user_id: silent, to_user_agent: silent }
    let headers: HeadersInit | undefined
    playBackEnd((_url, _token, options) => {
      headers = options.headers
      return reply(200, {})
    })
    const call = PosClient.get('/a')
    await vi.advanceTimersByTimeAsync(4999)
    expect(headers).toBeUndefined()
    await vi.advanceTimersByTimeAsync(1)
    expect(await call).toEqual({})
    expect(headers).toEqual({
      'portal-name': 'ledgrin-app',
      'version-code': '300602',
      Authorization: 'Bearer stored',
    })
    vi.useRealTimers()
  })

  it('fails after 50 seconds without any data, but not because of a slow reply', async () => {
    vi.useFakeTimers()
    playBackEnd(() => silent)
    const lost = outcome(PosClient.get('/a'))
    await vi.advanceTimersByTimeAsync(50_000)
    expect(await lost).toBe(generic)

    const pieces = ['{"a', '":', '1}'].map(text => new TextEncoder().encode(text))
    const body = new ReadableStream<Uint8Array>({
      async pull(stream) {
        await new Promise(resolve => setTimeout(resolve, 40_000))
        const piece = pieces.shift()
        if (piece) stream.enqueue(piece)
        else stream.close()
      },
    })
    playBackEnd(() => new Response(body))
    const slow = outcome(PosClient.get('/a'))
    await vi.advanceTimersByTimeAsync(160_000)
    expect(await slow).toEqual({ a: 1 })
    vi.useRealTimers()
  })

  it('fails after 20 seconds if it is a change, unless the line is slow or it must not be repeated', async () => {
    vi.useFakeTimers()
    const change = () => PosClient.put('/a')
    const read = () => PosClient.get('/a')
    const sendSms = () => PosClient.postPatiently('/a')
    for (const [send, seconds, end] of [
      [change, 25, `failed: ${knownFailures.unknownAttempt}`],
      [change, 25, {}],
      [change, 1, {}],
      [read, 25, {}],
      [change, 25, {}],
      [change, 1, {}],
      [sendSms, 25, {}],
    ] as const) {
      playBackEnd(() => new Promise(resolve => setTimeout(() => resolve(reply(200, {})), seconds * 1000)))
      const answer = outcome(send())
      await vi.advanceTimersByTimeAsync(50_000)
      expect(await answer).toEqual(end)
    }
    vi.useRealTimers()
  })

  it('fails without a network, and asks neither the host nor the back-end', async () => {
    phone.isConnected = false
    playBackEnd(() => reply(200, {}))
    expect(await outcome(PosClient.get('/a'))).toBe('failed: No Internet Found!')
    expect([requests, phone.messages]).toEqual([[], []])
  })
})
