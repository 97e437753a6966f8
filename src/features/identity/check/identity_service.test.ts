import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { phone } from '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { mainService } from '../../../common/api/addresses'
import { AppConfig } from '../../../common/api/configurations/app_config'
import { FlavorConfiguration } from '../../../common/api/configurations/flavor_configuration'
import { IdentityService } from './identity_service'
import { Messages } from './messages'

const unable = Messages.unableToVerify
const silence = () => new Promise<Response>(() => {})
const deadLine = () => Promise.reject(new TypeError('Failed to fetch'))

beforeEach(() => {
  FlavorConfiguration.config = AppConfig.fromData('dev')
  phone.answers = { get_jwt: 'secret-token' }
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

const answers: [string, () => Response | Promise<Response>, object, dialog?: string][] = [
  [
    'a refusal with HTTP status 200',
    () => Response.json({ code: 409, error_message: { existing_no: '017' } }),
    { code: 409, error_message: { existing_no: '017' } },
  ],
  ['a reply without a code', () => Response.json({ message: 'Fine' }), { code: 200, message: 'Fine' }],
  ['the login page of a Wi-Fi', () => new Response('<html>'), { code: 200, message: unable }],
  ['a value of the wrong type', () => Response.json({ code: 200, data: [] }), { code: 200, message: unable }],
  [
    'a refusal by HTTP status',
    () => Response.json({ message: 'No!' }, { status: 403 }),
    { code: 403, message: 'Forbidden' },
  ],
  ['a redirect', () => new Response('', { status: 302 }), { code: 302, message: unable }],
  ['a server error', () => new Response('', { status: 502 }), { code: 500, message: unable }, 'Error 502'],
  ['a broken connection', deadLine, { code: 500, message: unable }, 'ইন্টারনেট সংযোগ নেই!'],
  ['a server that is silent for two minutes', silence, { code: 500, message: unable }, 'Request Timeout'],
]

it.each(answers)('returns a record for %s', async (_, answer, record, dialog) => {
  vi.stubGlobal('fetch', answer)
  const waiting = pageStack.openDialog(() => null)
  const given = new IdentityService(waiting).readCard({
    front: photo('front.jpg'),
    back: photo('back.jpg'),
  })
  await vi.advanceTimersByTimeAsync(119_000)
  if (dialog === 'Request Timeout') expect(waiting.isOpen).toBe(true)
  await vi.advanceTimersByTimeAsync(2000)
  if (dialog) {
    // No other dialog is open: a progress dialog below this one would never close.
    expect(pageStack.entries.value.map(entry => entry.dialog.label)).toEqual([dialog])
    pageStack.top.value!.close()
  }
  expect(await given).toMatchObject(record)
  waiting.close()
})

it('sends the data of the card and the selfie, and logs neither', async () => {
  const log = vi.spyOn(console, 'log').mockReturnValue()
  const fetched = vi.fn((_url: string, _request: RequestInit) =>
    Promise.resolve(Response.json({ code: 200 })),
  )
  vi.stubGlobal('fetch', fetched)
  const service = new IdentityService(pageStack.openDialog(() => null))
  await service.faceVerification(' 1990-03-26 ', ' 1990261234567 ', ' data:selfie ')
  await service.getHolder('1990261234567')

  const [[address, { headers, body }], [lookUp]] = fetched.mock.calls as [[string, RequestInit], [string]]
  expect(address).toBe(mainService`v1/ekyc/face-verification`)
  expect(headers).toEqual({ accept: 'application/json', authorization: 'Bearer secret-token' })
  expect([...(body as FormData)]).toEqual([
    ['nid', '1990261234567'],
    ['person_photo', ' data:selfie '],
    ['dob', '1990-03-26'],
  ])
  expect(lookUp).toBe(mainService`v1/ekyc/get-user-data?nid=1990261234567`)
  const logged = log.mock.calls.join('\n')
  expect(logged).toContain('PATH: v1/ekyc/get-user-data | METHOD: GET')
  expect(logged).not.toMatch(/1990|selfie|secret/)
})

function photo(name: string) {
  return { path: '', name, bytes: new Blob(['x']) }
}
