import { beforeEach, expect, it, vi } from 'vitest'
import { phone } from '../../../tests/played_phone'
import { AccountingClient, byCode } from './accounting_client'
import { accountingRequest } from './accounting_request'
import { accounting, accountService, partners } from './addresses'
import { failureText } from './api_failure'
import { AppConfig } from './configurations/app_config'
import { FlavorConfiguration } from './configurations/flavor_configuration'
import { PosClient } from './pos_client'

const request = accountingRequest('It failed')

beforeEach(() => {
  FlavorConfiguration.config = AppConfig.fromData('dev')
  let token = 'old'
  const update_jwt = (renewed: string) => {
    token = renewed
  }
  Object.assign(phone, { isConnected: true, messages: [], answers: { get_jwt: () => token, update_jwt } })
  vi.spyOn(console, 'error').mockReturnValue()
})

/** Resolves with the value, or with the text of the failure. */
const outcome = (answer: Promise<unknown>) => answer.catch(error => `failed: ${failureText(error)}`)

const getList = (path = accounting`icons`) =>
  request(
    () => AccountingClient.get(path, {}, byCode),
    reply => reply.list('data', icon => icon.text('name')),
  )

it.each<[reply: object, list: unknown]>([
  [{ code: 200, data: [{ name: 'cash' }], message: 'ok' }, ['cash']],
  [{ code: 403, data: [{ name: 'cash' }], message: 'Not yours' }, 'failed: Not yours'],
  [{ code: 200, message: 'Nothing here' }, 'failed: Nothing here'],
  [{ code: 200 }, 'failed: It failed'],
  [{ code: 200, data: [{ name: 5 }], message: 'ok' }, 'failed: It failed'],
  [{ code: 404, message: 'Only a developer understands' }, 'failed: It failed'],
  [{ data: [] }, 'failed: It failed'],
])('returns the list or throws the right message for the reply %o', async (body, list) => {
  vi.stubGlobal('fetch', async () => Response.json(body))
  expect(await outcome(getList())).toEqual(list)
})

it('accepts a change with the code 200, or with the codes that the caller lists', async () => {
  vi.stubGlobal('fetch', async () => Response.json({ code: 201, message: 'Later' }))
  const book = () => AccountingClient.upload(accounting`income`, { amount: 5 })
  expect(await outcome(request(book))).toBe('failed: Later')
  expect(await request(book, reply => reply.int('code'), [200, 201])).toBe(201)
})

it('refuses a reply of PosClient by its HTTP status or by its code', async () => {
  const save = () => request(() => PosClient.post(partners`survey`, {}, new FormData()))
  const cases: [status: number, body: object, text: unknown][] = [
    [200, {}, expect.anything()],
    [200, { code: 403, message: 'Wrong code' }, 'failed: Wrong code'],
    [200, { code: 422, message: { title: 'An object' } }, 'failed: It failed'],
    [422, { message: 'Only a developer understands' }, 'failed: It failed'],
  ]
  for (const [status, body, text] of cases) {
    vi.stubGlobal('fetch', async () => Response.json(body, { status }))
    expect(await outcome(save())).toEqual(text)
  }
})

it('throws the message of a 403 reply that has no code', async () => {
  vi.stubGlobal('fetch', async () => Response.json({ message: 'Not yet' }, { status: 403 }))
  expect(await outcome(request(() => AccountingClient.post(partners`mtb-apply`)))).toBe('failed: Not yet')
})

it('throws the text for a missing network instead of its own text', async () => {
  phone.isConnected = false
  expect(await outcome(getList())).toBe('failed: No Internet Found!')
})

it.each<[string, renewal: object, answer: unknown, renewals: number, logouts: number]>([
  ['repeats them with the new token', { code: 200, token: 'new' }, ['cash'], 1, 0],
  ['logs the owner out once, without a message, if the renewal is refused', { code: 401 }, 'failed: ', 1, 1],
  [
    'lets them fail without a new token, and tries again for a later request',
    { code: 200 },
    'failed: It failed',
    2,
    0,
  ],
])('renews the token once for parallel requests, and %s', async (_, renewal, answer, renewals, logouts) => {
  const renew = vi.fn(async () => {
    await new Promise(resolve => setTimeout(resolve, 20))
    return Response.json(renewal)
  })
  vi.stubGlobal('fetch', async (url: string, { headers }: RequestInit) => {
    if (url === accountService`v3/token/refresh`) return renew()
    if (new Headers(headers).get('authorization') === 'Bearer new') {
      return Response.json({ code: 200, data: [{ name: 'cash' }] })
    }
    // This request is refused only after the renewal has finished.
    if (url.endsWith('late')) await others
    return Response.json({ code: 401 })
  })
  const others = Promise.all(['a', 'b', 'c'].map(name => outcome(getList(accounting`${name}`))))
  const late = outcome(getList(accounting`late`))
  expect([...(await others), await late]).toEqual(Array(4).fill(answer))
  expect(renew).toHaveBeenCalledTimes(renewals)
  expect(phone.messages.filter(([name]) => name === 'logout_from_app')).toHaveLength(logouts)
})
