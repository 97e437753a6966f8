import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { closeModule } from '../../../platform/method_channel'
import type { ApplicationAnswer } from '../data/application_repository'

/** What the owner sees after each of the three steps to a payment service. */
export interface FinishedStep {
  step: 1 | 2 | 3
  stepTitle: string
  title: string
  body: string
  remainingSteps: string
  /** Opens what follows. `page` is the page that shows this step. */
  next: (page: Handle) => void
}

/** Shows the finished step. The back key then closes the module, even before the page's code has loaded. */
export function showFinished(model: FinishedStep) {
  openScreen('ScreenApplicationCompletion', { model }).onBack = closeModule
}

export const identityChecked: FinishedStep = {
  step: 1,
  stepTitle: 'NID ভেরিফিকেশন',
  title: 'ভেরিফিকেশন সফল হয়েছে !',
  body: 'আপনার NID-এর তথ্য এবং ছবি সফলভাবে বাংলাদেশ সরকার কর্তিক যাচাই হয়েছে।',
  remainingSteps: 'আর মাত্র ২টি ধাপ বাকি আছে...',
  /** Replaces the page with the survey, so that going back from the survey doesn't lead here again. */
  next(page) {
    openScreen('SurveyView')
    page.close()
  },
}

export const surveyAnswered: FinishedStep = {
  step: 2,
  stepTitle: 'তথ্য প্রদান',
  title: 'তথ্য প্রদান সফল হয়েছে!',
  body: 'আপনার ব্যবসার প্রাথমিক তথ্য প্রদান সফল হয়েছে।',
  remainingSteps: 'আর মাত্র ১টি ধাপ বাকি আছে...',
  next: () => void openScreen('ScreenPgwSelectionList'),
}

/** Returns the last step, with the texts that the back-end sends for each gateway. */
export const applicationSent = ({ title = '', body = '' }: ApplicationAnswer): FinishedStep => ({
  step: 3,
  stepTitle: 'তথ্য প্রদান',
  title,
  body,
  remainingSteps: 'সকল ধাপ সম্পন্ন হয়েছে।',
  next: () => void new PlatformConnection().navigateToHome(),
})
