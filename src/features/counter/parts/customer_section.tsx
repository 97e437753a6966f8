import { AssetImage } from '../../../assets/asset_image'
import { dialledNumber } from '../../../common/formats/phone_numbers'
import { LaunchUtils } from '../../../common/host/launch_utils'
import { IconButton } from '../../../common/ui/buttons/icon_button'
import { CustomerImage } from '../../../common/ui/images/customer_image'
import { Labels } from '../../../common/ui/labels'
import { showFailure } from '../../../common/ui/toasts/toasts'
import type { SaleCustomer } from '../cart/sale'
import './customer_section.css'
import { pickCustomer } from './pick_customer'

interface CustomerSectionProps {
  customer: SaleCustomer | undefined
  /** Stores and shows the new customer. Called with undefined when the customer is removed. */
  onChange: (customer: SaleCustomer | undefined) => unknown
  /** True on the page of the order details. */
  showHeaderAndAddress?: boolean
  hideActions?: boolean
  /** Called before the dialler opens. Without it, there is no button to call the customer. */
  onCallTap?: () => void
}

/** Shows the customer of a sale, or a button to add one. */
export function CustomerSection(props: CustomerSectionProps) {
  const { customer, showHeaderAndAddress = false } = props
  return (
    <section class="customer-section">
      {showHeaderAndAddress && <h2 class="customer-section-header">কাস্টমার</h2>}
      {customer ? (
        <CustomerCard {...props} customer={customer} />
      ) : (
        <button type="button" class="link-row customer-section-add" onClick={() => void change(props)}>
          <AssetImage path="assets/images/ic_customer_add.svg" />
          <span>কাস্টমার যোগ করুন</span>
          <AssetImage path="assets/images/ic_arrow_grey.svg" />
        </button>
      )}
    </section>
  )
}

function CustomerCard(props: CustomerSectionProps & { customer: SaleCustomer }) {
  const { customer, showHeaderAndAddress, hideActions = false } = props
  return (
    <div class="customer-section-card">
      <div class="customer-section-row">
        <CustomerImage url={customer.image} />
        <div class="customer-section-person can-copy">
          <p class="customer-section-name">{customer.name}</p>
          <p class="customer-section-phone">{customer.phoneNumber}</p>
        </div>
        {!hideActions && <Actions {...props} />}
      </div>
      {showHeaderAndAddress && customer.address && (
        <div class="customer-section-address">
          <AssetImage path="assets/icons/home.svg" width={20} />
          <p class="can-copy">{customer.address}</p>
        </div>
      )}
    </div>
  )
}

function Actions(props: CustomerSectionProps & { customer: SaleCustomer }) {
  const { customer, onChange, onCallTap } = props
  const number = dialledNumber(customer.phoneNumber)
  const call = () => {
    onCallTap?.()
    LaunchUtils.openUrl(`tel://${number}`).catch(showFailure)
  }
  return (
    <div class="customer-section-actions">
      {customer.isEditable && (
        <>
          <IconButton
            path="assets/images/ic_cross_circle.svg"
            label={Labels.remove}
            onClick={() => onChange(undefined)}
          />
          <IconButton
            path="assets/images/ic_customer_change.svg"
            label={Labels.change}
            onClick={() => void change(props)}
          />
        </>
      )}
      {onCallTap && number && (
        <IconButton path="assets/images/pos/ic_contact.png" label={Labels.call} onClick={call} />
      )}
    </div>
  )
}

async function change({ customer: current, onChange }: CustomerSectionProps) {
  const customer = await pickCustomer(current)
  if (customer) onChange(customer)
}
