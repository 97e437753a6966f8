import 'fake-indexeddb/auto'
import { beforeEach, expect, it, vi } from 'vitest'
import { phone } from '../../../tests/played_phone'
import { PlatformConnection } from '../host/platform_connection'
import { PreferenceRepository } from '../host/preferences/preference_repository'
import { AccountingClient } from './accounting_client'
import { accountingRequest } from './accounting_request'
import { accountService } from './addresses'
import { hasNoReply, lateReply, OwnerSignedOut } from './api_failure'
import { AppConfig } from './configurations/app_config'
import { FlavorConfiguration } from './configurations/flavor_configuration'
import { PosClient } from './pos_client'
import { StoredTokenClient } from './stored_token_client'
import { withValidToken } from './with_valid_token'

const host = new PlatformConnection()
let signedIn: { id: string; token: string }
/** The address and the token of each sent request. */
let sent: string[]

beforeEach(async () => {
  FlavorConfiguration.config = AppConfig.fromData('dev')
  vi.spyOn(console, 'error').mockReturnValue()
  signedIn = { id: 'A', token: 'of A' }
  sent = []
  phone.messages = []
  phone.answers = {
    get_jwt: () => signedIn.token,
    get_user_id: () => signedIn.id,
    update_jwt: (token: string) => {
      signedIn.token = token
    },
  }
  await host.clearData()
  await host.getData('get_user_id')
  await PreferenceRepository.setUserJWT('of A')
})

/** Signs in another owner. The host doesn't report this to the module. */
const signInNext = () => {
  signedIn = { id: 'B', token: 'of B' }
}
const clearData = () => void host.clearData()

function playBackEnd(answer: (url: string) => Response | Promise<Response>) {
  vi.stubGlobal('fetch', async (url: string, { headers }: RequestInit) => {
    sent.push(`${url} ${new Headers(headers).get('authorization')}`)
    return answer(url)
  })
}

const clients: [string, () => Promise<unknown>][] = [
  ['StoredTokenClient', () => StoredTokenClient.post('/a', {})],
  ['PosClient', () => PosClient.post('/a')],
  ['AccountingClient', () => accountingRequest('It failed')(() => AccountingClient.post('/a'))],
]

it.each([
  ...clients,
  ['withValidToken', () => withValidToken(() => StoredTokenClient.get('/a', true))] as const,
])('%s sends nothing for an owner who has left', async (_, call) => {
  playBackEnd(() => Response.json({}))
  for (const change of [clearData, signInNext]) {
    phone.answers.get_version_code = change
    await expect(call()).rejects.toThrow(OwnerSignedOut)
  }
  expect(sent).toEqual([])
})

it.each(clients)('%s throws OwnerSignedOut if the reply comes after the owner has left', async (_, call) => {
  for (const status of [200, 401, 500]) {
    playBackEnd(() => {
      clearData()
      return Response.json({ code: status }, { status })
    })
    sent = []
    await PreferenceRepository.setUserJWT('of A')
    const late = call()
    await expect(late).rejects.toThrow(OwnerSignedOut)
    // `lateReply` still returns the reply to a change that was made.
    const isTaken = late.catch(lateReply).then(
      () => true,
      () => false,
    )
    expect(await isTaken).toBe(status === 200)
    expect(sent).toHaveLength(1)
  }
})

it.each(clients)('%s distinguishes a change without a reply from a refused one', async (_, call) => {
  const isUncertain = async (answer: () => Response) => {
    playBackEnd(answer)
    return hasNoReply(await call().catch(error => error))
  }
  const breakLine = () => {
    throw new TypeError('Failed to fetch')
  }
  expect(await isUncertain(breakLine)).toBe(true)
  expect(await isUncertain(() => Response.json({ code: 502 }, { status: 502 }))).toBe(true)
  expect(await isUncertain(() => Response.json({ code: 422 }, { status: 422 }))).toBe(false)
})

it.each(clients.slice(1))(
  '%s does not repeat a request with the token of the next owner',
  async (_, call) => {
    playBackEnd(url =>
      url === '/a' ? Response.json({}, { status: 401 }) : Response.json({ code: 200, token: 'renewed' }),
    )
    phone.answers.update_jwt = signInNext
    await expect(call()).rejects.toThrow(OwnerSignedOut)
    expect(sent).toEqual(['/a Bearer of A', `${accountService`v3/token/refresh`} Bearer of A`])
  },
)

it.each<[string, renewal: object, isKnown: boolean]>([
  ['a new token', { code: 200, token: 'renewed for A' }, false],
  ['a refusal', { code: 401 }, false],
  ['a new token, after requests of the next owner', { code: 200, token: 'renewed for A' }, true],
  ['a refusal, after requests of the next owner', { code: 401 }, true],
])(
  'the next owner is not affected if the token renewal of the last owner ends with %s',
  async (_, renewal, isKnown) => {
    const renewals: ((body: object) => void)[] = []
    playBackEnd(url => {
      if (url === '/a')
        return Response.json({}, { status: sent.at(-1)?.endsWith('renewed for B') ? 200 : 401 })
      return new Promise(resolve => renewals.push(body => resolve(Response.json(body))))
    })
    const askAll = () => Promise.allSettled(clients.slice(1).map(([, call]) => call()))
    const ofFirst = askAll()
    await vi.waitFor(() => expect(renewals).toHaveLength(1))
    signInNext()
    if (isKnown) {
      await host.getData('get_user_id')
      const ofNext = askAll()
      await vi.waitFor(() => expect(renewals).toHaveLength(2))
      renewals[1]!({ code: 200, token: 'renewed for B' })
      expect(await ofNext).toMatchObject([{ status: 'fulfilled' }, { status: 'fulfilled' }])
    }
    renewals[0]!(renewal)
    const left = { reason: expect.any(OwnerSignedOut) }
    expect(await ofFirst).toMatchObject([left, left])
    expect(signedIn.token).toBe(isKnown ? 'renewed for B' : 'of B')
    expect(phone.messages.map(([name]) => name)).not.toContain('logout_from_app')
  },
)
