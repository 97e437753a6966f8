import { beforeEach, expect, it } from 'vitest'
import { makeToken } from '../token.ts'
import { Backend, type LoggedRequest } from './backend.ts'

let backend: Backend

beforeEach(() => {
  backend = new Backend()
})

async function ask(method: string, path: string, body?: BodyInit, token = makeToken(60)) {
  const request = new Request('http://phone/', {
    method,
    body,
    headers: { authorization: `Bearer ${token}` },
  })
  const response = await backend.answer(request, path)
  const text = await response.text()
  return { status: response.status, body: text && JSON.parse(text) }
}

const control = (name: string, body?: object) => ask('POST', `/control/${name}`, JSON.stringify(body ?? {}))

it('returns a prepared answer to matching requests only, as often as asked', async () => {
  await control('answers', { method: 'GET', path: '/pos/v1/settings*', status: 500, times: 2 })
  await control('answers', { path: 'pos/v1/settings', body: { code: 422 } })
  const settings = '/api/dev//pos/v1/settings'
  const statuses = [
    await ask('POST', `${settings}?auto_printing=1`),
    await ask('GET', settings),
    await ask('GET', `${settings}/printer`),
    await ask('GET', `${settings}/printer`),
  ]
  expect(statuses.map(({ status, body }) => [status, body.code])).toEqual([
    [200, 422],
    [500, 500],
    [500, 500],
    [200, 200],
  ])
  expect(statuses[3]!.body.data.auto_printing).toBe(0)
})

it('makes a change at once when only its reply is delayed', async () => {
  await control('answers', { path: 'pos/v1/settings', delay: 50 })
  const slow = ask('POST', '/api/dev/pos/v1/settings?auto_printing=1')
  await new Promise(resolve => setTimeout(resolve, 10))
  const { body } = await ask('GET', '/api/dev/pos/v1/settings/printer')
  expect(body.data.auto_printing).toBe(1)
  expect((await slow).status).toBe(200)
})

it('logs the original path, the decoded query and the fields of a request in order', async () => {
  const form = new FormData()
  form.append('item[]', 'চাল')
  form.append('photo', new File(['12345'], 'rice.png'))
  form.append('item[]', 'ডাল')
  await ask('POST', '/api/dev//pos/v1/nowhere?name=a%2Bb%20c', form)
  const { body } = await ask('GET', '/control/requests')
  expect(body).toMatchObject([
    {
      method: 'POST',
      path: '/api/dev//pos/v1/nowhere',
      query: { name: 'a+b c' },
      fields: [
        ['item[]', 'চাল'],
        ['item[]', 'ডাল'],
      ],
      files: [{ name: 'photo', filename: 'rice.png', size: 5 }],
      status: 404,
    } satisfies Partial<LoggedRequest>,
  ])
})

it('refuses an expired token, but renews it', async () => {
  const ended = makeToken(-1)
  expect((await ask('GET', '/api/dev/pos/v1/settings', undefined, ended)).status).toBe(401)
  const renewal = await ask('GET', '/accounts/dev/v3/token/refresh', undefined, ended)
  expect((await ask('GET', '/api/dev/pos/v1/settings', undefined, renewal.body.token)).status).toBe(200)
  expect((await ask('GET', '/accounts/dev/v3/token/refresh', undefined, 'stolen')).body.code).toBe(401)
})
