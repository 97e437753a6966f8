import './dashed_border.css'

interface DashedBorderProps {
  color: string
  radius: number
  dash: number
  gap: number
}

/** Draws a dashed border inside its parent, which must be positioned. CSS can't set the length of dashes. */
export function DashedBorder({ color, radius, dash, gap }: DashedBorderProps) {
  return (
    <svg class="dashed-border" aria-hidden="true">
      <rect x=".5" y=".5" rx={radius} stroke={color} stroke-dasharray={`${dash} ${gap}`} />
    </svg>
  )
}
