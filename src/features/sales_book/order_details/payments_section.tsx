import { takaAsGiven } from '../../../common/formats/amounts'
import { dayAndTimeBn } from '../../../common/formats/date_texts'
import { NetworkImage } from '../../../common/ui/images/network_image'
import type { OrderDetail, OrderPayment } from '../../counter/orders/order_detail'

export function PaymentsSection({ order: { payments } }: { order: OrderDetail }) {
  if (!payments?.length) return null
  return (
    <section>
      <h2>পেমেণ্ট মোডঃ</h2>
      {payments.map((payment, index) => (
        <Payment key={index} payment={payment} />
      ))}
    </section>
  )
}

function Payment({ payment: { created_at, method_bn, amount, method_icon } }: { payment: OrderPayment }) {
  return (
    <div class="order-details-row">
      <div>
        <p class="order-details-small">{dayAndTimeBn(created_at)}</p>
        <p>{method_bn !== undefined && `${method_bn} - ${takaAsGiven(amount)}`}</p>
      </div>
      {method_icon && <NetworkImage url={method_icon} width={32} height={32} loading={null} failed={null} />}
    </div>
  )
}
