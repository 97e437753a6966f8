import { vi } from 'vitest'
import { Backend, type LoggedRequest } from '../sandbox/backend/backend'
import type { PreparedAnswer } from '../sandbox/backend/prepared_answers'
import { makeToken } from '../sandbox/token'
import { isBackEndSilent } from '../src/common/api/back_end_silence'
import { AppConfig } from '../src/common/api/configurations/app_config'
import { FlavorConfiguration } from '../src/common/api/configurations/flavor_configuration'
import { Owner } from '../src/common/host/owner'
import { phone } from './played_phone'

let shops = 0

/** Answers the module's requests with a new shop, whose owner is signed in and online. */
export function playBackend() {
  FlavorConfiguration.config = AppConfig.fromData('dev')
  Object.assign(phone, {
    isConnected: true,
    hasInternet: true,
    messages: [],
    answers: { get_jwt: makeToken(600) },
  })
  isBackEndSilent.value = false
  Owner.signOut()
  shops += 1
  Owner.current.id = `owner of shop ${shops}`
  const backend = new Backend()
  vi.stubGlobal('fetch', backend.fetch)
  const control = (path: string, init?: RequestInit) => backend.fetch(`/control/${path}`, init)
  return {
    /** Prepares the answer to the next matching requests. */
    answer: (answer: PreparedAnswer) => control('answers', { method: 'POST', body: JSON.stringify(answer) }),
    /** Returns all requests so far, oldest first. */
    requests: async () => (await control('requests')).json() as Promise<LoggedRequest[]>,
  }
}
