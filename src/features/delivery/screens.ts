import type { LoadersOf, Screen } from '../../app/screens'
import type { CourierBooking } from './courier_booking/courier_booking'
import type { Registration, RegistrationErrors } from './data/registration'

interface OwnScreens {
  /** A successful registration with the courier returns to this page. */
  DeliverySettingsView: Screen
  PaperFlyChargesView: Screen
  DeliveryRegistrationView: Screen
  /**
   * Closes all pages above `DeliverySettingsView` when the shop is registered. The result is
   * 'phone_number_error' if the courier needs another phone number.
   */
  DeliveryRegPreviewPage: Screen<
    { shop: Registration; register: () => Promise<RegistrationErrors | undefined> },
    'phone_number_error'
  >
  /**
   * Books the courier for an order. Then returns to the order's details, which reload. With `isOwnDelivery`,
   * the order is also marked as shipped.
   */
  DeliveryInfoMainView: Screen<{ orderId: number; isOwnDelivery: boolean }>
  /** Corrects the data of the booking, and can also send it. */
  DeliveryInfoEditMainView: Screen<{ booking: CourierBooking }>
  /** Returns the name of the chosen district, or of a thana in `district` if that is given. */
  DistrictSelectView: Screen<{ district?: string }, string>
}

declare module '../../app/screens' {
  interface Screens extends OwnScreens {}
}

export const screens: LoadersOf<OwnScreens> = {
  DeliverySettingsView: async () =>
    (await import('./delivery_settings/delivery_settings_view')).DeliverySettingsView,
  PaperFlyChargesView: async () => (await import('./delivery_settings/rate_card_view')).RateCardView,
  DeliveryRegistrationView: async () => (await import('./registration/registration_view')).RegistrationView,
  DeliveryRegPreviewPage: async () =>
    (await import('./registration/registration_preview_view')).RegistrationPreviewView,
  DeliveryInfoMainView: async () =>
    (await import('./courier_booking/courier_booking_view')).CourierBookingView,
  DeliveryInfoEditMainView: async () => (await import('./courier_booking/booking_form_view')).BookingFormView,
  DistrictSelectView: async () => (await import('./pickup_area/area_picker_view')).AreaPickerView,
}
