import type { Loaders } from '../../app/screens'
import type { Qr } from './qr_code/gateway_list'
import type { QRPayment } from './qr_code/qr_code_controller'

declare module '../../app/screens' {
  interface Screens {
    PaymentJourney: Screen<{ toBusinessProfile?: boolean }>
    ScreenDigitalSalesStart: Screen
    ScreenPaymentServiceList: Screen<{ isConfigure: boolean }>
    MtbDetailsView: Screen
    TransactionListView: Screen
    TransactionDetailsView: Screen<{ transactionId?: string }>
    /** Leaving it ends the sale. */
    QRDetails: Screen<QRPayment & { qr: Qr }>
  }
}

export const screens: Loaders = {
  QRDetails: async () => (await import('./qr_code/qr_details')).QRDetails,
}
