import './dashed_border.css'

interface DashedBorderProps {
  color: string
  radius: number
  dash: number
  gap: number
}

/** Runs around the box it stands in, which must be positioned. Unlike CSS's own it keeps the given dashes. */
export function DashedBorder({ color, radius, dash, gap }: DashedBorderProps) {
  return (
    <svg class="dashed-border" aria-hidden="true">
      <rect x=".5" y=".5" rx={radius} stroke={color} stroke-dasharray={`${dash} ${gap}`} />
    </svg>
  )
}
