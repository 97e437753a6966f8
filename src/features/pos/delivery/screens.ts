import type { Loaders } from '../../../app/screens'

declare module '../../../app/screens' {
  interface Screens {
    /** Opened by the name "/delivery_settings", to which the registration with the courier leads back. */
    DeliverySettingsView: Screen
    /**
     * Books the courier for an order, then leads back to the page named "/order_details", which is told to reload.
     * With `isOwnDelivery` the order is marked as shipped as well.
     */
    DeliveryInfoMainView: Screen<{ orderId: number; isOwnDelivery: boolean }>
  }
}

export const screens: Loaders = {}
