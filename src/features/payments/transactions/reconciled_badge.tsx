import './reconciled_badge.css'

/** Shows that a transaction is reconciled. The list and the details page spell the word differently. */
export function ReconciledBadge({ text }: { text: 'Reconciled' | 'Reconcilied' }) {
  return <span class="reconciled-badge">{text}</span>
}
