import { AssetImage } from '../../../assets/asset_image'
import { bookAmount } from '../../../common/formats/amounts'
import { FittedText } from '../../../common/ui/fitted_text'
import { NetworkImage } from '../../../common/ui/images/network_image'
import { PagedList } from '../../../common/ui/paged_list'
import type { LedgerEntry } from '../data/entry_records'
import { lineOfLedgerEntry } from '../parts/entry_line'
import { EntryRow } from '../parts/entry_row'
import type { LedgerEntries } from './ledger'
import './ledger_view.css'

interface LedgerHeaderProps {
  icon: string
  name_bn: string
  balance: number | undefined
}

/** Shows the account or head, with its balance. */
export function LedgerHeader({ icon, name_bn, balance }: LedgerHeaderProps) {
  return (
    <div class="ledger-header">
      {icon ? (
        <NetworkImage url={icon} width={32} height={32} />
      ) : (
        <AssetImage path="assets/images/empty.svg" width={32} />
      )}
      <div class="ledger-header-text">
        <FittedText text={name_bn} />
        {/* The space keeps the line's height while the balance is loading. */}
        <b>
          <FittedText text={balance === undefined ? '\u00a0' : `৳${bookAmount(balance)}`} smallest={0.5} />
        </b>
      </div>
    </div>
  )
}

interface LedgerRowsProps {
  entries: LedgerEntries
  /** The key of the account. Undefined in the ledger of a head. */
  account?: string
  onTap: (entry: LedgerEntry) => void
}

export function LedgerRows({ entries, account, onTap }: LedgerRowsProps) {
  return (
    <PagedList of={entries} nextWithin={500}>
      {entry => <EntryRow line={lineOfLedgerEntry(entry, account)} onTap={() => onTap(entry)} />}
    </PagedList>
  )
}
