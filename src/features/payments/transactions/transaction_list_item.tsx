import type { ComponentChildren } from 'preact'
import { openScreen } from '../../../app/open_screen'
import { AssetImage } from '../../../assets/asset_image'
import { exactAmount } from '../../../common/formats/amounts'
import { FittedText } from '../../../common/ui/fitted_text'
import type { Transaction } from '../data/transaction_repository'
import { AccountIcon } from './account_icon'
import { ReconciledBadge } from './reconciled_badge'
import './transaction_list_item.css'

interface TransactionListItemProps {
  transaction: Transaction
  /** One line with the customer's name and number. */
  customer: ComponentChildren
}

/**
 * Shows a list row that opens the details of a transaction. The back-end only lists successful transactions.
 */
export function TransactionListItem({ transaction, customer }: TransactionListItemProps) {
  const { id, amount, account_icon, reconciled } = transaction
  const open = () => {
    if (id !== undefined) openScreen('TransactionDetailsView', { transactionId: String(id) })
  }
  return (
    <button type="button" class="transaction-list-item" onClick={open}>
      <AccountIcon url={account_icon} />
      <span class="transaction-list-item-payment">
        Payment Successful
        <span class="transaction-list-item-customer">{customer}</span>
        {reconciled && <ReconciledBadge text="Reconciled" />}
      </span>
      <span class="transaction-list-item-amount">
        <small>{id !== undefined && `#${id}`}</small>
        <FittedText text={`৳ ${exactAmount(amount)}`} smallest={0.5} />
      </span>
      <AssetImage path="assets/images/ic_arrow_grey.svg" />
    </button>
  )
}
