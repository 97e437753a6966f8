/** Told of a sale that the phone keeps until there is a network. */
export const saleWaits = 'No Internet, Please Turn on internet to Sync Your Order..'
