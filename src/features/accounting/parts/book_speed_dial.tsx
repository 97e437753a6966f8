import { openScreen } from '../../../app/open_screen'
import { SpeedDial } from '../../../common/ui/speed_dial/speed_dial'
import type { HomeEvent } from './home_event'
import { openInventoryDialog } from './inventory_dialog'

/** Shows the floating button for a new entry, or for new stock. */
export function BookSpeedDial({ event }: { event: HomeEvent }) {
  const begin = (type: 'Expense' | 'Income' | 'Transfer') => () => {
    event.log('select_new_record', { type })
    openScreen(`${type}Entry`)
  }
  return (
    <SpeedDial
      size={56}
      openingTime={100}
      label="হিসাবের এন্ট্রি দিন    "
      items={[
        { label: 'ব্যয়ের এন্ট্রি', icon: 'assets/icons/arrow_forward.svg', onClick: begin('Expense') },
        { label: 'আয়ের এন্ট্রি', icon: 'assets/icons/arrow_back.svg', onClick: begin('Income') },
        { label: 'ট্রান্সফার এন্ট্রি', icon: 'assets/icons/compare_arrows.svg', onClick: begin('Transfer') },
        { label: 'স্টক ক্রয় এন্ট্রি', icon: 'assets/icons/shopping_cart.svg', onClick: openInventoryDialog },
      ]}
    />
  )
}
