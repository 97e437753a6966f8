import { useState } from 'preact/hooks'
import { PlatformConnection } from '../../../src/common/host/platform_connection'
import { lineOfEntry } from '../../../src/features/counter/cart/quick_sell_line'
import { Sale, SaleCustomer } from '../../../src/features/counter/cart/sale'
import { calculateTotals } from '../../../src/features/counter/cart/totals'
import { WaitingSales } from '../../../src/features/counter/offline_sales/waiting_sales'
import { WaitingSalesOffer } from '../../../src/features/counter/offline_sales/waiting_sales_offer'
import { Trigger } from '../gallery'

export const title = 'Offline sales'

export function Section() {
  const [offers, setOffers] = useState(0)
  return (
    <>
      <Trigger name="sell for 100 taka, paid" onClick={() => queue(100, 100)} />
      <Trigger name="sell for 200 taka, 50 paid" onClick={() => queue(200, 50)} />
      <Trigger name="the owner leaves" onClick={() => new PlatformConnection().clearData()} />
      <Trigger name="WaitingSalesOffer" onClick={() => setOffers(offers + 1)} />
      {offers > 0 && <WaitingSalesOffer key={offers} />}
    </>
  )
}

/** Adds a waiting sale, as the checkout does when there is no network. */
async function queue(price: number, paid: number) {
  const cart = new Sale()
  cart.products = [lineOfEntry({ price, vatPercentage: 0 }, 90_001)]
  cart.customer = Object.assign(new SaleCustomer(), { id: '501' })
  cart.paymentMethod = 'cod'
  cart.paidAmount = paid
  await new WaitingSales().add(calculateTotals(cart))
}
