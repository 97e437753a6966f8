import type { Loaders } from '../../app/screens'
import type { DeliveryRegistrationModel } from './data/delivery_registration'
import type { CourierBooking } from './delivery_information/courier_booking'

declare module '../../app/screens' {
  interface Screens {
    /** The registration with the courier leads back to it. */
    DeliverySettingsView: Screen
    PaperFlyChargesView: Screen
    DeliveryRegistrationView: Screen
    /** Leads back to the settings when the shop is registered; otherwise says whether its number must change. */
    DeliveryRegPreviewPage: Screen<{ shop: DeliveryRegistrationModel }, 'phone_number_error'>
    /**
     * Books the courier for an order, then leads back to the order's details, which are told to reload.
     * With `isOwnDelivery` the order is marked as shipped as well.
     */
    DeliveryInfoMainView: Screen<{ orderId: number; isOwnDelivery: boolean }>
    /** Corrects what the page below is about to send, and can send it too. */
    DeliveryInfoEditMainView: Screen<{ booking: CourierBooking }>
    /** The name of the chosen district, or of a thana of the given one. */
    DistrictSelectView: Screen<{ isSelectDistrict: boolean; selectedDistrict?: string }, string>
  }
}

export const screens: Loaders = {
  DeliverySettingsView: async () =>
    (await import('./delivery_settings/delivery_settings_view')).DeliverySettingsView,
  PaperFlyChargesView: async () =>
    (await import('./delivery_settings/paperfly_charges_view')).PaperFlyChargesView,
  DeliveryRegistrationView: async () =>
    (await import('./delivery_registration/delivery_registration_view')).DeliveryRegistrationView,
  DeliveryRegPreviewPage: async () =>
    (await import('./delivery_registration/delivery_reg_preview_page')).DeliveryRegPreviewPage,
  DeliveryInfoMainView: async () =>
    (await import('./delivery_information/delivery_info_main_view')).DeliveryInfoMainView,
  DeliveryInfoEditMainView: async () =>
    (await import('./delivery_information/delivery_info_edit_main_view')).DeliveryInfoEditMainView,
  DistrictSelectView: async () => (await import('./pickup_area/district_select_view')).DistrictSelectView,
}
