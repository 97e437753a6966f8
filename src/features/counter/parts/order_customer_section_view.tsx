import { AssetImage } from '../../../assets/asset_image'
import { dialledNumber, LaunchUtils } from '../../../common/host/launch_utils'
import { IconButton } from '../../../common/ui/buttons/icon_button'
import { CustomerImage } from '../../../common/ui/images/customer_image'
import { Spoken } from '../../../common/ui/spoken'
import { tellFailure } from '../../../common/ui/toasts/toast_utils'
import type { SaleCustomer } from '../cart/sale'
import './order_customer_section_view.css'
import { pickCustomer } from './pick_customer'

interface OrderCustomerSectionProps {
  customer: SaleCustomer | undefined
  /** Stores the customer and shows him here; nobody when he has been removed. */
  onChange: (customer: SaleCustomer | undefined) => unknown
  /** As the order details show it. */
  showHeaderAndAddress?: boolean
  showCallButton?: boolean
  hideActions?: boolean
  /** Runs before the dialler opens. */
  onCallTap?: () => void
}

/** The customer of a sale, or the invitation to add one. */
export function OrderCustomerSectionView(props: OrderCustomerSectionProps) {
  const { customer, showHeaderAndAddress = false } = props
  return (
    <section class="order-customer">
      {showHeaderAndAddress && <h2 class="order-customer-header">কাস্টমার</h2>}
      {customer ? (
        <CustomerCard {...props} customer={customer} />
      ) : (
        <button type="button" class="link-row order-customer-add" onClick={() => void change(props)}>
          <AssetImage path="assets/images/ic_customer_add.svg" />
          <span>কাস্টমার যোগ করুন</span>
          <AssetImage path="assets/images/ic_arrow_grey.svg" />
        </button>
      )}
    </section>
  )
}

function CustomerCard(props: OrderCustomerSectionProps & { customer: SaleCustomer }) {
  const { customer, showHeaderAndAddress, hideActions = false } = props
  return (
    <div class="order-customer-card">
      <div class="order-customer-row">
        <CustomerImage url={customer.image} />
        <div class="order-customer-person can-copy">
          <p class="order-customer-name">{customer.name}</p>
          <p class="order-customer-phone">{customer.phoneNumber}</p>
        </div>
        {!hideActions && <Actions {...props} />}
      </div>
      {showHeaderAndAddress && customer.address && (
        <div class="order-customer-address">
          <AssetImage path="assets/icons/home.svg" width={20} />
          <p class="can-copy">{customer.address}</p>
        </div>
      )}
    </div>
  )
}

function Actions(props: OrderCustomerSectionProps & { customer: SaleCustomer }) {
  const { customer, onChange, showCallButton = false, onCallTap } = props
  const number = dialledNumber(customer.phoneNumber)
  const call = () => {
    onCallTap?.()
    LaunchUtils.openUrl(`tel://${number}`).catch(tellFailure)
  }
  return (
    <div class="order-customer-actions">
      {customer.isEditable && (
        <>
          <IconButton
            path="assets/images/ic_cross_circle.svg"
            label={Spoken.remove}
            onClick={() => onChange(undefined)}
          />
          <IconButton
            path="assets/images/ic_customer_change.svg"
            label={Spoken.change}
            onClick={() => void change(props)}
          />
        </>
      )}
      {showCallButton && number && (
        <IconButton path="assets/images/pos/ic_contact.png" label={Spoken.call} onClick={call} />
      )}
    </div>
  )
}

async function change({ customer: current, onChange }: OrderCustomerSectionProps) {
  const customer = await pickCustomer(current)
  if (customer) onChange(customer)
}
