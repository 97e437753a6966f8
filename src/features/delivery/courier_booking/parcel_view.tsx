import { takaAsGiven } from '../../../common/formats/amounts'
import type { OrderInformation } from '../data/order_information'
import { FactSection, Facts } from '../fact_section'

/** Shows the parcel's weight and charges, which the owner can't change here. */
export function ParcelView({ of: { pickup, customer } }: { of: OrderInformation }) {
  return (
    <FactSection title="প্রোডাক্টের তথ্য">
      <Facts
        of={[
          ['পণ্যের ওজন', pickup.weight && `${pickup.weight} KG`],
          ['পেমেন্ট মেথড', customer.payment_method],
          ['কালেকশন অ্যামাউন্ট', charge(customer.cod_amount)],
          ['ডেলিভারি চার্জ', charge(pickup.delivery_charge)],
        ]}
      />
    </FactSection>
  )
}

const charge = (amount: string | undefined) => amount && takaAsGiven(amount)
