import { expect, it } from 'vitest'
import { JsonFields } from '../../../common/api/json_fields'
import { readFaceReply } from '../check/identity_replies'
import { outcomeOf } from './verification_status'

const [tryAgain, seeData] = ['আবার চেষ্টা করুন', 'তথ্য দেখুন']
const verified = { status: 'verified' }

it.each<[object, status: string, button: string | undefined]>([
  [{ code: 200, data: verified }, 'SUCCESS', seeData],
  [{ data: verified }, 'SUCCESS', seeData],
  [{ code: 300, data: verified }, 'SUCCESS', seeData],
  [{ code: 301, data: verified }, 'FAILED', tryAgain],
  [{ code: 200 }, 'FAILED', tryAgain],
  [{ code: 200, data: {} }, 'PENDING', tryAgain],
  [{ code: 200, data: { remaining_attempt: 2 } }, 'PENDING', tryAgain],
  [{ code: 200, data: { remaining_attempt: 0 } }, 'PENDING', undefined],
  [{ code: 399 }, 'FAILED', tryAgain],
  [{ code: 400 }, 'PENDING', tryAgain],
  [{ code: 403 }, 'PENDING', undefined],
  [{ code: 403, data: { remaining_attempt: 1 } }, 'PENDING', tryAgain],
  [{ code: 500 }, 'PENDING', tryAgain],
  [{ code: 501 }, 'FAILED', tryAgain],
])('shows the right status and button for the reply %j', (reply, status, button) => {
  expect(shown(reply)).toMatchObject({ status, button })
})

it('shows the texts of the reply, and default texts where the reply has none', () => {
  const own = shown({ code: 400 })
  expect(shown({ code: 400, message: 'Bad Request' })).toMatchObject({
    title: own.title,
    message: 'Bad Request',
  })
  expect(shown({ code: 400, message: 'Bad Request', data: { title: 'Later' } })).toMatchObject({
    title: 'Later',
    message: own.message,
  })
})

function shown(reply: object) {
  return outcomeOf(readFaceReply(new JsonFields(reply)))
}
