import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { closeModule } from '../../../platform/method_channel'
import type { ApplicationAnswer } from '../data/application_repository'

/** What the merchant reads when one of the three steps to a payment service is done. */
export interface FinishedStep {
  step: 1 | 2 | 3
  stepTitle: string
  title: string
  body: string
  remainingSteps: string
  /** Leads on from the page that shows this. */
  next: (page: Handle) => void
}

/** The way back leads to the host, not to the step, even before the page's code has come. */
export function showFinished(model: FinishedStep) {
  openScreen('ScreenApplicationCompletion', { model }).onBack = closeModule
}

export const identityChecked: FinishedStep = {
  step: 1,
  stepTitle: 'NID ভেরিফিকেশন',
  title: 'ভেরিফিকেশন সফল হয়েছে !',
  body: 'আপনার NID-এর তথ্য এবং ছবি সফলভাবে বাংলাদেশ সরকার কর্তিক যাচাই হয়েছে।',
  remainingSteps: 'আর মাত্র ২টি ধাপ বাকি আছে...',
  /** The survey takes the page's place: the way back from it leads past this step. */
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

/** The back-end has its own words for each gateway. */
export const applicationSent = ({ title = '', body = '' }: ApplicationAnswer): FinishedStep => ({
  step: 3,
  stepTitle: 'তথ্য প্রদান',
  title,
  body,
  remainingSteps: 'সকল ধাপ সম্পন্ন হয়েছে।',
  next: () => void new PlatformConnection().navigateToHome(),
})
