import { useEffect } from 'preact/hooks'
import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { takaBn } from '../../../common/formats/amounts'
import { IconButton } from '../../../common/ui/buttons/icon_button'
import { AllowListInputFormatter } from '../../../common/ui/form/input_formatters'
import { TextInput } from '../../../common/ui/form/text_input'
import { Labels } from '../../../common/ui/labels'
import { CustomerSection } from '../parts/customer_section'
import { OfflineStrip } from './offline_strip'
import { PaymentOption } from './payment_option'
import { PaymentPageState } from './payment_page_state'
import './payment_page_view.css'

/** Refuses a text that has other characters. If they were only removed, a pasted "12-5" would become 125. */
const digitsAndPoint = [new AllowListInputFormatter('^[0-9.]+$')]

export function PaymentPageView() {
  const state = usePageState('PosOrderPaymentView', page => new PaymentPageState(page))
  useEffect(() => {
    void state.start()
  }, [state])
  return (
    <Page title="টাকা পরিশোধের মাধ্যম ">
      <Payment state={state} />
    </Page>
  )
}

function Payment({ state }: { state: PaymentPageState }) {
  const { due, customer, isCustomerFixed } = state.sale.value
  return (
    <>
      {!state.isOnline.value && <OfflineStrip />}
      {state.hasEmiBadge.value && <EmiBadge onClose={state.closeEmiBadge} />}
      <CustomerSection customer={customer} onChange={state.setCustomer} hideActions={isCustomerFixed} />
      <div class="payment-page-total">
        <output class="payment-page-due">{takaBn(due)}</output>
        <p>সর্বমোট</p>
      </div>
      <label class="payment-page-received">
        প্রাপ্ত টাকা
        <span class="payment-page-received-field">
          <span aria-hidden="true">৳ </span>
          <TextInput
            kind="amount"
            formatters={digitsAndPoint}
            text={state.received.value}
            onText={text => {
              state.received.value = text
            }}
          />
        </span>
      </label>
      <div class="payment-page-options">
        {Object.values(PaymentOption).map(option => (
          <button key={option.icon} type="button" class="link-row" onClick={() => state.pay(option)}>
            <AssetImage path={option.icon} width={24} />
            {option.title}
          </button>
        ))}
      </div>
    </>
  )
}

/** Shows the smallest amount that can be paid in instalments. */
function EmiBadge({ onClose }: { onClose: () => void }) {
  return (
    <div class="payment-page-emi-badge" role="status">
      <AssetImage path="assets/images/pos/info_yellow.svg" width={16} />
      <p>কিস্তি (EMI) এর জন্য নূন্যতম টাকার পরিমাণ ৳৫০০০</p>
      <IconButton path="assets/icons/close.svg" label={Labels.close} onClick={onClose} />
    </div>
  )
}
