import './status_chips.css'

interface StatusChipsProps {
  statuses: readonly string[]
  selected: string
  onSelect: (status: string) => void
}

const perRow = 16

/** Shows the statuses to filter by, in long rows that scroll sideways together. */
export function StatusChips({ statuses, selected, onSelect }: StatusChipsProps) {
  const rows = Array.from({ length: Math.ceil(statuses.length / perRow) }, (_, row) =>
    statuses.slice(row * perRow, (row + 1) * perRow),
  )
  return (
    <div class="status-chips">
      {rows.map(row => (
        <div key={row[0]}>
          {row.map(status => (
            <button
              key={status}
              type="button"
              aria-pressed={status === selected}
              onClick={() => onSelect(status)}
            >
              {status}
            </button>
          ))}
        </div>
      ))}
    </div>
  )
}
