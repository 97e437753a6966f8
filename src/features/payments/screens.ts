import type { Loaders } from '../../app/screens'
import type { MefSection } from './application/mef_info_state'
import type { ScreenCompletionModel } from './application_completion/screen_completion_model'
import type { EnrollmentArguments } from './checklist/provide_info_list_state'
import type { ItemListDivDis } from './data/mef_info_repo'
import type { MerchantDetails } from './data/merchant_details'
import type { Qr } from './payment_codes/gateway_list'
import type { QRPayment } from './payment_codes/qr_code_controller'
import type { PaymentSystemController } from './payment_system_controller'
import type { GatewayAccount } from './store_configuration/store_configuration_state'

declare module '../../app/screens' {
  interface Screens {
    ScreenDigitalSalesStart: Screen<{ journey?: PaymentSystemController }>
    ScreenPaymentServiceList: Screen<{ isConfigure: boolean }>
    ScreenStoreConfiguration: Screen<GatewayAccount>
    ScreenApplicationCompletion: Screen<{ model: ScreenCompletionModel }>
    SurveyView: Screen
    ScreenPgwSelectionList: Screen
    ScreenTermsAndConditions: Screen<{ url?: string; gatewayKey: string }>
    ScreenProvideInfoList: Screen<EnrollmentArguments>
    PinCodeVerificationScreen: Screen<{ gatewayKey: string }>
    /** Gives true when something was saved. */
    ScreenMefFormInfo: Screen<MefSection, true>
    /** Gives division, district and thana. When a failure closes the page, it gives true: nothing was chosen. */
    DivListView: Screen<object, ItemListDivDis[] | true>
    DisListView: Screen<{ divisionKey: string }, ItemListDivDis[] | true>
    ThanaListView: Screen<{ districtKey: string }, ItemListDivDis[] | true>
    /** A gateway that is not in use yet. */
    MerchantDetailsView: Screen<{ details: MerchantDetails; type: string; gatewayKey: string }>
    MerchantAfterActivatedDetailsView: Screen<{ details: MerchantDetails }>
    /** Asks for the details itself when it is given none. */
    MtbDetailsView: Screen<{ details?: MerchantDetails }>
    TransactionListView: Screen
    TransactionSearchView: Screen
    /** Without an id, the host names one. */
    TransactionDetailsView: Screen<{ transactionId?: string }>
    /** Leaving it ends the sale. */
    QRDetails: Screen<QRPayment & { qr: Qr }>
  }
}

export const screens: Loaders = {
  ScreenDigitalSalesStart: async () =>
    (await import('./digital_sales_start/digital_sales_start_view')).ScreenDigitalSalesStart,
  ScreenPaymentServiceList: async () =>
    (await import('./services/payment_service_list_view')).ScreenPaymentServiceList,
  ScreenStoreConfiguration: async () =>
    (await import('./store_configuration/store_configuration_view')).ScreenStoreConfiguration,
  ScreenApplicationCompletion: async () =>
    (await import('./application_completion/application_completion_view')).ScreenApplicationCompletion,
  SurveyView: async () => (await import('./survey/survey_view')).SurveyView,
  ScreenPgwSelectionList: async () => (await import('./gateways/pgw_selection_view')).ScreenPgwSelectionList,
  ScreenTermsAndConditions: async () =>
    (await import('./gateways/terms_and_conditions_view')).ScreenTermsAndConditions,
  ScreenProvideInfoList: async () =>
    (await import('./checklist/provide_info_list_view')).ScreenProvideInfoList,
  PinCodeVerificationScreen: async () =>
    (await import('./one_time_code/pin_code_verification_view')).PinCodeVerificationScreen,
  ScreenMefFormInfo: async () => (await import('./application/mef_info_view')).ScreenMefFormInfo,
  DivListView: async () => (await import('./application/place_list_view')).DivListView,
  DisListView: async () => (await import('./application/place_list_view')).DisListView,
  ThanaListView: async () => (await import('./application/place_list_view')).ThanaListView,
  MerchantDetailsView: async () =>
    (await import('./merchant_details/merchant_details_view')).MerchantDetailsView,
  MerchantAfterActivatedDetailsView: async () =>
    (await import('./merchant_details/merchant_after_activated_details_view'))
      .MerchantAfterActivatedDetailsView,
  MtbDetailsView: async () => (await import('./merchant_details/mtb_details_view')).MtbDetailsView,
  TransactionListView: async () => (await import('./transactions/transaction_list_view')).TransactionListView,
  TransactionSearchView: async () =>
    (await import('./transactions/transaction_search_view')).TransactionSearchView,
  TransactionDetailsView: async () =>
    (await import('./transactions/transaction_details_view')).TransactionDetailsView,
  QRDetails: async () => (await import('./payment_codes/qr_details_view')).QRDetails,
}
