import type { Signal } from '@preact/signals'
import type { ComponentChildren } from 'preact'
import { IconButton } from '../../../common/ui/buttons/icon_button'
import { TextInput } from '../../../common/ui/form/text_input'
import { Labels } from '../../../common/ui/labels'
import './quantity_field.css'

interface QuantityFieldProps {
  text: Signal<string>
  onChanged: (text: string) => void
  onMinus: () => void
  onPlus: () => void
  /** True if the quantity can't be increased. The plus is then grey. */
  isFull?: boolean
  /** Shown at the end of the line. */
  children?: ComponentChildren
}

/** Shows the field for the quantity of a product, between a minus and a plus button. */
export function QuantityField({ text, onChanged, onMinus, onPlus, isFull, children }: QuantityFieldProps) {
  const label = 'পণ্যের পরিমাণ'
  return (
    <div class="quantity-field">
      {label}
      <div class="quantity-field-line">
        <IconButton path="assets/images/cart_minus.svg" label={Labels.less} size={32} onClick={onMinus} />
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
          label={Labels.more}
          size={32}
          onClick={onPlus}
        />
        {children}
      </div>
    </div>
  )
}
