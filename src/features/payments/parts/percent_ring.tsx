import { FittedText } from '../../../common/ui/fitted_text'
import './percent_ring.css'

interface PercentRingProps {
  /** From 0 to 100; what lies outside is drawn as the nearer end. */
  percent: number
  /** Stands in the middle. */
  text: string
}

/** How much of something is done. */
export function PercentRing({ percent, text }: PercentRingProps) {
  const share = Math.min(Math.max(percent, 0), 100)
  return (
    <span class="percent-ring">
      <svg viewBox="0 0 100 100" aria-hidden="true">
        <circle cx="50" cy="50" r="44" />
        {share > 0 && <circle cx="50" cy="50" r="44" pathLength="100" stroke-dasharray={`${share} 100`} />}
      </svg>
      <FittedText text={text} smallest={0.5} />
    </span>
  )
}
