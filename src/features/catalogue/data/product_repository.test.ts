import { afterEach, beforeAll, describe, expect, test, vi } from 'vitest'
import { knownFailures } from '../../../common/api/known_failures'
import '../../../../tests/played_phone'
import { ApiFailure, failureText } from '../../../common/api/api_failure'
import { AppConfig } from '../../../common/api/configurations/app_config'
import { FlavorConfiguration } from '../../../common/api/configurations/flavor_configuration'
import { PosClient } from '../../../common/api/pos_client'
import { StoredToken } from '../../../common/api/stored_token'
import { StoredTokenClient } from '../../../common/api/stored_token_client'
import { ProductRepository } from './product_repository'

const repository = new ProductRepository()
const done = 'done'

beforeAll(() => {
  FlavorConfiguration.config = AppConfig.fromData('dev')
})
afterEach(() => vi.restoreAllMocks())

/** Resolves with the failure's text, or with "done". */
const outcome = (answer: Promise<void>) => answer.then(() => done, failureText)

describe('a change of a product', () => {
  const refusal = { code: 409, message: 'It is part of an order.' }

  test.each([
    ['any reply', async () => ({}), done],
    ['a refusal in the reply', async () => refusal, refusal.message],
    ['a failed request', () => Promise.reject(new ApiFailure('Server Error!')), knownFailures.generic],
    ['no reply after a logout', async () => undefined, knownFailures.generic],
  ])('reports the result of deleting: %s', async (_, answer, heard) => {
    vi.spyOn(PosClient, 'delete').mockImplementation(answer)
    expect(await outcome(repository.deleteProduct('42'))).toBe(heard)
  })

  test.each([
    ['a message', true, { message: 'ok' }, done],
    ['no message', true, { message: null, data: 1 }, knownFailures.generic],
    ['a refusal in the reply', true, refusal, refusal.message],
    ['no token', false, { message: 'ok' }, knownFailures.generic],
  ])('reports the result of adding stock: %s', async (_, hasToken, answer, heard) => {
    vi.spyOn(StoredToken, 'ensureValid').mockResolvedValue(hasToken)
    const post = vi.spyOn(StoredTokenClient, 'post').mockResolvedValue(answer)
    expect(await outcome(repository.addStock('42', '11', {}))).toBe(heard)
    expect(post).toHaveBeenCalledTimes(hasToken ? 1 : 0)
  })
})
