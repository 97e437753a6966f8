import { SpeedDial } from '../../../src/common/ui/speed_dial/speed_dial'
import { toasts } from '../../../src/common/ui/toasts/toasts'
import { Specimen } from '../gallery'

export const title = 'Speed dial'

const entries = [
  ['ব্যয়ের এন্ট্রি', 'arrow_forward'],
  ['আয়ের এন্ট্রি', 'arrow_back'],
  ['ট্রান্সফার এন্ট্রি', 'compare_arrows'],
  ['স্টক ক্রয় এন্ট্রি', 'shopping_cart'],
] as const

export function Section() {
  const items = entries.map(([label, icon]) => ({
    label,
    icon: `assets/icons/${icon}.svg`,
    onClick: () => toasts.showInfo(label),
  }))
  return (
    <>
      <Specimen name="SpeedDial">
        <div style={{ position: 'relative', height: '360px' }}>
          <SpeedDial items={items} size={56} openingTime={100} label="হিসাবের এন্ট্রি দিন    " />
        </div>
      </Specimen>
      <Specimen name="SpeedDial without actions">
        <div style={{ position: 'relative', height: '80px' }}>
          <SpeedDial items={[]} size={48} label="হিসাবের এন্ট্রি দিন    " />
        </div>
      </Specimen>
    </>
  )
}
