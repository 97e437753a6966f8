import { LocalDatabase } from './local_database'

/** Fails when the data of whoever asked has been cleared meanwhile: nothing of the answer may be shown or kept. */
export async function answerForOwner<Answer>(question: Promise<Answer>): Promise<Answer> {
  const { owner } = LocalDatabase
  const answer = await question
  if (owner !== LocalDatabase.owner) throw new Error('The owner has left')
  return answer
}
