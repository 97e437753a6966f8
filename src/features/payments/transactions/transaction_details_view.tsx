import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { exactAmount } from '../../../common/formats/amounts'
import { timeAndDay } from '../../../common/formats/date_texts'
import { LaunchUtils } from '../../../common/host/launch_utils'
import { IconButton } from '../../../common/ui/buttons/icon_button'
import { FittedText } from '../../../common/ui/fitted_text'
import { CustomerImage } from '../../../common/ui/images/customer_image'
import { Labels } from '../../../common/ui/labels'
import { ListShimmer } from '../../../common/ui/list_shimmer'
import { LoadedView } from '../../../common/ui/loaded_view'
import { showFailure } from '../../../common/ui/toasts/toasts'
import type { TransactionDetails } from '../data/transaction_repository'
import { AccountIcon } from './account_icon'
import { ReconciledBadge } from './reconciled_badge'
import { TransactionDetailsState } from './transaction_details_state'
import './transaction_details_view.css'

export function TransactionDetailsView({ transactionId }: { transactionId?: string }) {
  const { details } = usePageState(
    'TransactionDetailsView',
    page => new TransactionDetailsState(page, transactionId),
  )
  return (
    <Page title="বিস্তারিত ট্রানজেকশন ">
      <LoadedView of={details} placeholder={<ListShimmer type="transaction" count={10} />}>
        {transaction => (
          <div class="transaction-details-view">
            <ShortInfo {...transaction} />
            <Customer of={transaction.contact_details} />
            <Facts {...transaction} />
          </div>
        )}
      </LoadedView>
    </Page>
  )
}

function ShortInfo({ id, editable, created_at, credit_account_icon, amount }: TransactionDetails) {
  return (
    <section class="transaction-details-view-short">
      <div>
        <small class="can-copy">{id !== undefined && `#${id}`}</small>
        {editable && <ReconciledBadge text="Reconcilied" />}
        <time>{timeAndDay(created_at)}</time>
      </div>
      <div>
        <AccountIcon url={credit_account_icon} />
        Payment Received
        <b>
          <FittedText text={`৳ ${exactAmount(amount)}`} smallest={0.5} />
        </b>
      </div>
    </section>
  )
}

function Customer({ of: customer }: { of: TransactionDetails['contact_details'] }) {
  if (!customer) return null
  const call = () => LaunchUtils.sendCall(customer.mobile).catch(showFailure)
  return (
    <section class="white-card transaction-details-view-card">
      <h2>কাস্টমার</h2>
      <div class="transaction-details-view-customer">
        <CustomerImage url={customer.pro_pic} size={40} />
        <p class="can-copy">
          <b>{customer.name}</b>
          <br />
          {customer.mobile}
        </p>
        {customer.mobile && (
          <IconButton
            class="transaction-details-view-call"
            path="assets/images/pos/ic_contact.png"
            label={Labels.call}
            color="#fff"
            onClick={call}
          />
        )}
      </div>
    </section>
  )
}

function Facts({ debit_account_name, isEmi, source_type }: TransactionDetails) {
  const facts = [
    ['স্ট্যাটাস', 'Successful'],
    ['গেটওয়ে', debit_account_name],
    ['টাইপ', isEmi ? 'EMI' : 'Regular'],
    ['মেথড', source_type === 'qr_payment' ? 'QR Code' : 'Primary Link'],
  ]
  return (
    <section class="white-card transaction-details-view-card">
      <h2>বিস্তারিত</h2>
      <dl>
        {facts.map(([label, value]) => (
          <div key={label}>
            <dt>{label}</dt>
            <dd>{value}</dd>
          </div>
        ))}
      </dl>
    </section>
  )
}
