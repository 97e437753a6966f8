import { pageStack } from '../../../../../app/page_stack'
import { usePageState } from '../../../../../app/use_page_state'
import { DoubleExtension, StringExtension } from '../../../../../common/formats/all_extension'
import { IconButton } from '../../../../../common/ui/buttons/icon_button'
import { NameSheet } from './name_sheet'
import { NumberPad } from './number_pad'
import { type QuickSellEventInterface, QuickSellState } from './quick_sell_state'
import './quick_sell_view.css'

/** The counter's first tab: a pad that sells amounts. */
export function QuickSellView({ listener }: { listener: QuickSellEventInterface }) {
  const state = usePageState(() => new QuickSellState(listener))
  const amount = `৳${DoubleExtension.addComma(StringExtension.toDouble(state.amount.value) ?? 0)}`
  const enterProductName = async () => {
    const sheet = pageStack.openDialog<string>(
      handle => <NameSheet initialName={state.itemName.peek()} isAccepted={state.rename} sheet={handle} />,
      { shape: 'sheet', label: 'পণ্যের নাম' },
    )
    state.itemName.value = (await sheet.result) ?? ''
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
          label="Clear"
          size={30}
          onClick={state.clearCalculatorOutput}
        />
      </div>
      <NumberPad lastKey={<span class="quick-sell-plus">+</span>} onPress={state.press} />
    </div>
  )
}
