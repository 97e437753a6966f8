import type { Signal } from '@preact/signals'
import type { ComponentChildren } from 'preact'
import { IconButton } from '../../../common/ui/buttons/icon_button'
import { TextInput } from '../../../common/ui/form/text_input'
import { Spoken } from '../../../common/ui/spoken'
import './quantity_field.css'

interface QuantityFieldProps {
  text: Signal<string>
  onChanged: (text: string) => void
  onMinus: () => void
  onPlus: () => void
  /** No more can be had: the plus is grey. */
  isFull?: boolean
  /** At the end of the line. */
  children?: ComponentChildren
}

/** How much of a product: typed, or counted up and down. */
export function QuantityField({ text, onChanged, onMinus, onPlus, isFull, children }: QuantityFieldProps) {
  const label = 'পণ্যের পরিমাণ'
  return (
    <div class="quantity-field">
      {label}
      <div class="quantity-field-line">
        <IconButton path="assets/images/cart_minus.svg" label={Spoken.less} size={32} onClick={onMinus} />
        <TextInput
          kind="amount"
          most={8}
          text={text.value}
          onText={onChanged}
          placeholder={label}
          aria-label={label}
        />
        <IconButton
          path={isFull ? 'assets/images/pos/plus_grey.svg' : 'assets/images/cart_plus.svg'}
          label={Spoken.more}
          size={32}
          onClick={onPlus}
        />
        {children}
      </div>
    </div>
  )
}
