import { textOf } from '../api_request.ts'
import { refuseWith403 } from '../refuse.ts'
import type { Routes } from '../routes.ts'

const questions = [
  {
    question: 'আপনার ব্যবসা কত দিনের?',
    description: 'আনুমানিক সময় সিলেক্ট করুন',
    option: ['১ বছরের কম', '১ থেকে ৫ বছর', '৫ বছরের বেশি'],
  },
  {
    question: 'মাসে কত টাকার বিক্রি হয়?',
    description: 'গত তিন মাসের গড়',
    option: ['৫০,০০০ টাকার কম', '৫০,০০০ টাকার বেশি'],
  },
  { question: 'অনলাইনে বিক্রি করেন?', description: '', option: ['হ্যাঁ', 'না'] },
]

/** Requests for the survey that a shop must answer before it can apply to a gateway. */
export const surveyRoutes: Routes = {
  'GET v1/partners/survey': () => ({ code: 200, message: 'Successful', questions }),

  'POST v1/partners/survey': (call, { merchant }) => {
    const answers = JSON.parse(textOf(call, 'result') ?? '[]') as { question: string; answer: string }[]
    const isWhole =
      answers.length === questions.length &&
      questions.every(
        ({ question, option }, index) =>
          answers[index]!.question === question && option.includes(answers[index]!.answer),
      )
    if (!isWhole) refuseWith403('সকল প্রশ্নের উত্তর দিন।')
    merchant.isSurveyAnswered = true
    return { code: 200, message: { title: 'ধন্যবাদ', body: 'তথ্য পাওয়া গেছে।' } }
  },
}
