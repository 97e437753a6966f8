import './reconciled_badge.css'

/** The list and the details spell it each in their way. */
export function ReconciledBadge({ text }: { text: 'Reconciled' | 'Reconcilied' }) {
  return <span class="reconciled-badge">{text}</span>
}
