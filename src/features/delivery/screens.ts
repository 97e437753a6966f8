import type { LoadersOf, Screen } from '../../app/screens'
import type { CourierBooking } from './courier_booking/courier_booking'
import type { Registration, RegistrationErrors } from './data/registration'

interface OwnScreens {
  /** The registration with the courier leads back to it. */
  DeliverySettingsView: Screen
  PaperFlyChargesView: Screen
  DeliveryRegistrationView: Screen
  /** Leads back to the settings when the shop is registered; otherwise says whether its number must change. */
  DeliveryRegPreviewPage: Screen<
    { shop: Registration; register: () => Promise<RegistrationErrors | undefined> },
    'phone_number_error'
  >
  /**
   * Books the courier for an order, then leads back to the order's details, which are told to reload.
   * With `isOwnDelivery` the order is marked as shipped as well.
   */
  DeliveryInfoMainView: Screen<{ orderId: number; isOwnDelivery: boolean }>
  /** Corrects what the page below is about to send, and can send it too. */
  DeliveryInfoEditMainView: Screen<{ booking: CourierBooking }>
  /** The name of the chosen district, or of a thana of the given one. */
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
