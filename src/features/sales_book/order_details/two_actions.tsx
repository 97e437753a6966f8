import { AssetImage } from '../../../assets/asset_image'
import './two_actions.css'

interface Action {
  label: string
  icon: string
  color?: string
  onClick: () => unknown
}

/** Shows two buttons side by side at the end of a section. */
export function TwoActions({ left, right }: { left: Action; right: Action }) {
  return (
    <div class="two-actions">
      {[left, right].map(({ label, icon, color = 'var(--primary)', onClick }) => (
        <button key={icon} type="button" style={{ color }} onClick={() => void onClick()}>
          <AssetImage path={icon} width={20} color={color} />
          {label}
        </button>
      ))}
    </div>
  )
}
