export class Constants {
  static readonly allItemsId = -1
  static readonly allItemsPublishedId = -2
  static readonly allItemsUnpublishedId = -3
  static readonly allMasterCategoryId = -999
  static readonly allSubCategoryId = -9999
  static readonly internetError = 'No Internet Found!'
  static readonly refreshApi = 'Refresh Api!'
  static readonly refreshInProgress = 'Refresh In Progress'
  /** Told of a sale that the phone keeps until there is a network. */
  static readonly saleWaits = 'No Internet, Please Turn on internet to Sync Your Order..'
  static readonly printerDisconnected = 'Printer Disconnected'
  static readonly genericError = 'An Error Has Occurred!'
  static readonly genericErrorBn = 'কিছু একটা সমস্যা হয়েছে!'
  static readonly dataError = 'No Data Found!'
  static readonly currency = '৳'
  static readonly percentage = '%'
}
