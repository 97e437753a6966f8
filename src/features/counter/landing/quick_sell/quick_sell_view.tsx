import { usePageState } from '../../../../app/use_page_state'
import { readNumber, shortAmount } from '../../../../common/formats/amounts'
import { IconButton } from '../../../../common/ui/buttons/icon_button'
import { Labels } from '../../../../common/ui/labels'
import type { CartFlights } from '../cart_flights'
import type { CounterSale } from '../counter_sale'
import { NumberPad } from './number_pad'
import { QuickSellState } from './quick_sell_state'
import './quick_sell_view.css'

interface QuickSellProps {
  sale: CounterSale
  flights: CartFlights
}

/** Shows the number pad that sells amounts without a product. */
export function QuickSellView({ sale, flights }: QuickSellProps) {
  const state = usePageState('PosLandingView', () => new QuickSellState(sale, flights))
  const amount = `৳${shortAmount(readNumber(state.amount.value) ?? 0)}`
  const enterProductName = async () => {
    // Loaded only now, so that the counter opens faster.
    const { openTextSheet } = await import('../../../../common/ui/form/text_sheet')
    await openTextSheet({
      title: 'পণ্যের নাম',
      hint: 'পণ্যের নাম লিখুন',
      initialText: state.itemName.peek(),
      save: state.rename,
    })
  }
  return (
    <div class="quick-sell">
      <div class="quick-sell-output">
        <button type="button" class="quick-sell-name" onClick={enterProductName}>
          {state.itemName.value || 'পণ্যের নাম লিখুন'}
        </button>
        <output class={amount.length > 8 ? 'quick-sell-amount long' : 'quick-sell-amount'}>{amount}</output>
        <IconButton
          class="quick-sell-clear"
          path="assets/images/backspace.svg"
          label={Labels.clear}
          size={30}
          onClick={state.clear}
        />
      </div>
      <NumberPad lastKey={<span class="quick-sell-plus">+</span>} onPress={state.press} />
    </div>
  )
}
