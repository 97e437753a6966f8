/** The message for a sale that waits on the phone for a network. */
export const saleWaitsMessage = 'No Internet, Please Turn on internet to Sync Your Order..'
