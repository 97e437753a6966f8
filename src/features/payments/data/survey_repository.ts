/*
 * Fetches the questions about the shop and later sends them back together with the owner's
 * answers. Both requests go to the same address with the same key. The saved text repeats each
 * question in full next to its answer.
 */
import { AccountingClient } from '../../../common/api/accounting_client'
import { partners } from '../../../common/api/addresses'
import { formOf } from '../../../common/api/form_and_query'
import type { JsonFields } from '../../../common/api/json_fields'
import { toJsonText } from '../../../common/api/json_text'
import { paymentChange, paymentRequest } from '../payment_request'

export type SurveyQuestion = ReturnType<typeof readQuestion>

export interface AnsweredQuestion extends SurveyQuestion {
  answer: string
}

const key = 'reseller_payment'

/** Loads the questions about the shop that come before an application, and saves the answers. */
export class SurveyRepository {
  /** Resolves with at least one question. A reply without questions counts as a failure. */
  getQuestions(): Promise<SurveyQuestion[]> {
    return paymentRequest(
      () => AccountingClient.get(partners`survey`, { key }),
      reply => {
        // A missing list and an empty one both end as undefined, so a page never has to show a
        // survey without questions.
        const questions = reply.list('questions', readQuestion)
        return questions?.length ? questions : undefined
      },
      'any',
    )
  }

  async save(answers: readonly AnsweredQuestion[]): Promise<void> {
    // Picks the four fields by name, so anything else that an object carries at run time stays out
    // of the saved text.
    const result = toJsonText(
      answers.map(({ question, description, option, answer }) => ({ question, description, option, answer })),
    )
    await paymentChange(
      () => AccountingClient.post(partners`survey`, {}, formOf({ result, key })),
      reply => reply.int('code'),
    )
  }
}

const readQuestion = (question: JsonFields) => ({
  question: question.text('question'),
  description: question.text('description'),
  option: question.texts('option'),
})
