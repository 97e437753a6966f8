import { AssetImage } from '../../../assets/asset_image'
import type { OrderDetail } from '../../counter/orders/order_detail'
import { CopyButton } from './copy_button'
import { isOwnDelivery } from './status_steps'

/** Shows whether the shop or the courier delivers an online order. */
export function DeliverySection({ order }: { order: OrderDetail }) {
  const { delivery_request_id: requestId } = order
  return (
    <section>
      <h2>ডেলিভারি মোড</h2>
      {isOwnDelivery(order) ? (
        <p class="order-details-row">নিজস্ব ডেলিভারি</p>
      ) : (
        <p class="order-details-row">
          পেপারফ্লাই
          <AssetImage class="order-details-end" path="assets/images/pos/paper_fly_logo.png" width={32} />
        </p>
      )}
      {requestId !== undefined && (
        <p class="order-details-row">
          {'অর্ডার আইডি  '}
          <b> #{requestId}</b>
          <CopyButton text={requestId} />
        </p>
      )}
    </section>
  )
}
