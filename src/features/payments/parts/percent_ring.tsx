import { FittedText } from '../../../common/ui/fitted_text'
import './percent_ring.css'

interface PercentRingProps {
  /** From 0 to 100. Lower values are drawn as 0, higher ones as 100. */
  percent: number
  /** Shown in the middle of the ring. */
  text: string
}

/** Shows how much of something is done, as a ring. */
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
