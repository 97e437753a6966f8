import './reconciled_badge.css'

/** The list and the details page spell the word differently. */
export function ReconciledBadge({ text }: { text: 'Reconciled' | 'Reconcilied' }) {
  return <span class="reconciled-badge">{text}</span>
}
