import type { LoadersOf, Screen } from '../../app/screens'
import type { OpenedSection, SectionResult } from './application/section_state'
import type { ChecklistArguments } from './checklist/checklist_state'
import type { GatewayAccount } from './credentials/credentials_state'
import type { GatewayDetails } from './data/gateway_details'
import type { Place } from './data/section_repository'
import type { FinishedStep } from './finished_step/finished_step'
import type { PaymentCode } from './payment_codes/code_gateway'
import type { CodePayment } from './payment_codes/open_payment_code'
import type { PaymentJourney } from './payment_journey'

interface OwnScreens {
  ScreenDigitalSalesStart: Screen<{ journey?: PaymentJourney }>
  ScreenPaymentServiceList: Screen<{ isConfigure: boolean }>
  /** Resolves with undefined if nothing has changed, and with "lost" if the reply to a change got lost. */
  ScreenStoreConfiguration: Screen<GatewayAccount, 'saved' | 'lost'>
  ScreenApplicationCompletion: Screen<{ model: FinishedStep }>
  SurveyView: Screen
  ScreenPgwSelectionList: Screen
  ScreenTermsAndConditions: Screen<{ url?: string; gatewayKey: string }>
  ScreenProvideInfoList: Screen<ChecklistArguments>
  PinCodeVerificationScreen: Screen<{ gatewayKey: string }>
  /** Resolves with undefined if the checklist below is still up to date. */
  ScreenMefFormInfo: Screen<OpenedSection, SectionResult>
  /** Resolves with the chosen division, district and thana. */
  DivListView: Screen<object, Place[]>
  DisListView: Screen<{ divisionKey: string }, Place[]>
  ThanaListView: Screen<{ districtKey: string }, Place[]>
  /** Shows a gateway that isn't activated yet. */
  MerchantDetailsView: Screen<{ details: GatewayDetails; type: string; gatewayKey: string }>
  MerchantAfterActivatedDetailsView: Screen<{ details: GatewayDetails; type: string }>
  /** Loads the details if none are passed. */
  MtbDetailsView: Screen<{ details?: GatewayDetails }>
  TransactionListView: Screen
  TransactionSearchView: Screen
  /** Asks the host for the id if none is passed. */
  TransactionDetailsView: Screen<{ transactionId?: string }>
  /** Leaving this page ends the sale. */
  QRDetails: Screen<CodePayment & { code: PaymentCode }>
}

declare module '../../app/screens' {
  interface Screens extends OwnScreens {}
}

export const screens: LoadersOf<OwnScreens> = {
  ScreenDigitalSalesStart: async () =>
    (await import('./digital_sales_start/digital_sales_start_view')).DigitalSalesStart,
  ScreenPaymentServiceList: async () => (await import('./services/services_view')).PaymentServices,
  ScreenStoreConfiguration: async () => (await import('./credentials/credentials_view')).Credentials,
  ScreenApplicationCompletion: async () =>
    (await import('./finished_step/finished_step_view')).FinishedStepPage,
  SurveyView: async () => (await import('./survey/survey_view')).Survey,
  ScreenPgwSelectionList: async () => (await import('./gateways/gateway_choice_view')).GatewayChoice,
  ScreenTermsAndConditions: async () => (await import('./gateways/terms_and_conditions_view')).Terms,
  ScreenProvideInfoList: async () => (await import('./checklist/checklist_view')).ApplicationChecklist,
  PinCodeVerificationScreen: async () => (await import('./one_time_code/one_time_code_view')).OneTimeCode,
  ScreenMefFormInfo: async () => (await import('./application/section_view')).ApplicationSection,
  DivListView: async () => (await import('./application/place_list_view')).Divisions,
  DisListView: async () => (await import('./application/place_list_view')).Districts,
  ThanaListView: async () => (await import('./application/place_list_view')).Thanas,
  MerchantDetailsView: async () => (await import('./gateway_details/offered_gateway_view')).OfferedGateway,
  MerchantAfterActivatedDetailsView: async () =>
    (await import('./gateway_details/active_gateway_view')).ActiveGateway,
  MtbDetailsView: async () => (await import('./gateway_details/bank_account_view')).BankAccount,
  TransactionListView: async () => (await import('./transactions/transaction_list_view')).TransactionListView,
  TransactionSearchView: async () =>
    (await import('./transactions/transaction_search_view')).TransactionSearchView,
  TransactionDetailsView: async () =>
    (await import('./transactions/transaction_details_view')).TransactionDetailsView,
  QRDetails: async () => (await import('./payment_codes/payment_code_view')).PaymentCodePage,
}
