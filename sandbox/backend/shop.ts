import type { Book } from './accounting/book.ts'
import { freshBook } from './accounting/first_book.ts'
import { bookTrade } from './accounting/trade.ts'
import { Catalogue } from './catalogue/catalogue.ts'
import { Collections, makeFirstCollections } from './catalogue/collections.ts'
import { addSampleProducts } from './catalogue/sample_products.ts'
import { type Customer, firstCustomers } from './counter/customers.ts'
import type { OwnQr } from './counter/own_qr.ts'
import { type DeliveryRecord, freshDelivery } from './delivery.ts'
import { type BannerRecord, firstBanners } from './online_store/banners.ts'
import { firstHomePage, type SectionRecord, type SocialLinks } from './online_store/home_page.ts'
import { freshWebstore, type WebstoreRecord } from './online_store/settings.ts'
import { freshMerchant, type Merchant } from './payments/merchant.ts'
import { firstTransactions, type OnlineTransaction } from './payments/transactions.ts'
import { type StoredPictures, storePicture } from './pictures.ts'
import { placeFirstOrders } from './sales_book/first_orders.ts'
import { Orders } from './sales_book/orders.ts'
import { freshSettings, type SettingsRecord } from './settings.ts'

/** All data of the back-end. Each type is in the file of its subject, with the routes that change it. */
export interface Shop {
  partnerId: number
  pictures: StoredPictures
  settings: SettingsRecord
  webstore: WebstoreRecord
  banners: BannerRecord[]
  homePage: SectionRecord[]
  socialLinks: SocialLinks
  ownQr?: OwnQr
  catalogue: Catalogue
  collections: Collections
  customers: Customer[]
  orders: Orders
  delivery: DeliveryRecord
  book: Book
  merchant: Merchant
  /** Newest first. */
  transactions: OnlineTransaction[]
}

export interface ResetOptions {
  /** The number of products in the catalogue. */
  products?: number
  /** The number of orders that have been placed. */
  orders?: number
  /** True if a printer is set up and prints each receipt automatically. */
  hasPrinter?: boolean
}

export function freshShop({ products, orders: count, hasPrinter = false }: ResetOptions = {}): Shop {
  const pictures: StoredPictures = new Map()
  const catalogue = new Catalogue(picture => storePicture(pictures, picture))
  addSampleProducts(catalogue, products)
  const collections = new Collections(catalogue, pictures)
  makeFirstCollections(collections, catalogue)
  const customers = firstCustomers()
  const orders = new Orders(catalogue, customers)
  placeFirstOrders(orders, catalogue, customers, count)
  const book = freshBook()
  bookTrade(book, orders, catalogue)
  return {
    partnerId: 2718,
    pictures,
    settings: freshSettings(hasPrinter),
    webstore: freshWebstore(),
    banners: firstBanners(),
    homePage: firstHomePage(catalogue),
    socialLinks: { facebook: 'https://facebook.com/rahima.store' },
    catalogue,
    collections,
    customers,
    orders,
    delivery: freshDelivery(orders),
    book,
    merchant: freshMerchant(),
    transactions: firstTransactions(customers),
  }
}
