import { expect, it, vi } from 'vitest'
import '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { SurveyRepository } from '../data/survey_repository'
import { SurveyState } from './survey_state'

it('sends the latest answer to each question, and ignores double taps, but not corrections', async () => {
  const questions = ['How old?', 'How large?'].map(question => ({
    question,
    description: undefined,
    option: ['a', 'b'],
  }))
  vi.spyOn(SurveyRepository.prototype, 'getQuestions').mockResolvedValue(questions)
  const post = vi.spyOn(SurveyRepository.prototype, 'save').mockResolvedValue()
  const page = pageStack.push(() => null)
  let time = 0
  const state = new SurveyState(page, () => time)
  await state.questions.load()

  await state.answer('a')
  await state.answer('a')
  expect(state.current.value?.question).toBe('How large?')
  pageStack.back()
  await state.answer('b')
  time = 1000
  await state.answer('a')
  expect(post.mock.calls[0]![0].map(({ answer }) => answer)).toEqual(['b', 'a'])
})
