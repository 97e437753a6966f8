/*
 * Draws the pad, the running amount and the name of the item; the reckoning lies in
 * QuickSellState, which gets the sale and the flight to the cart. Key presses go straight to the
 * state, and its signals bring the new amount and name back here.
 */
import { pageStack } from '../../../../../app/page_stack'
import { usePageState } from '../../../../../app/use_page_state'
import { DoubleExtension, StringExtension } from '../../../../../common/formats/all_extension'
import { IconButton } from '../../../../../common/ui/buttons/icon_button'
import { Spoken } from '../../../../../common/ui/spoken'
import type { CounterSale } from '../counter_sale'
import { NameSheet } from './name_sheet'
import { NumberPad } from './number_pad'
import { QuickSellState } from './quick_sell_state'
import './quick_sell_view.css'

interface QuickSellProps {
  sale: CounterSale
  /** Shows how what the key has closed goes into the cart. */
  fly: (key: HTMLElement) => void
}

/** The counter's first tab: a pad that sells amounts. */
export function QuickSellView({ sale, fly }: QuickSellProps) {
  const state = usePageState(() => new QuickSellState(sale, fly))
  // Text that yields no number is shown as ৳0.
  const amount = `৳${DoubleExtension.addComma(StringExtension.toDouble(state.amount.value) ?? 0)}`
  const enterProductName = async () => {
    const sheet = pageStack.openDialog<string>(
      handle => <NameSheet initialName={state.itemName.peek()} isAccepted={state.rename} sheet={handle} />,
      { shape: 'sheet', label: 'পণ্যের নাম' },
    )
    // A sheet closed without a name gives undefined, which empties the name, and the button shows
    // its prompt again.
    state.itemName.value = (await sheet.result) ?? ''
  }
  // The amount gets its long style from nine characters on, with the ৳ sign counted in.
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
          label={Spoken.clear}
          size={30}
          onClick={state.clearCalculatorOutput}
        />
      </div>
      <NumberPad lastKey={<span class="quick-sell-plus">+</span>} onPress={state.press} />
    </div>
  )
}
