import { takaAsGiven } from '../../../common/formats/amounts'
import type { OrderInformation } from '../data/order_information'
import { FactSection, Facts } from '../fact_section'

/** What is sent and what it costs: nobody changes that here. */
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
