import type { ComponentChildren } from 'preact'
import type { Handle } from '../../../app/page_stack'
import { IconButton } from '../../../common/ui/buttons/icon_button'
import { Labels } from '../../../common/ui/labels'
import './payment_sheet.css'

/** Lays out a payment sheet: a cross in the corner, and the content in one column. */
export function PaymentSheet({ sheet, children }: { sheet: Handle<unknown>; children: ComponentChildren }) {
  return (
    <div class="payment-sheet">
      <IconButton
        class="payment-sheet-close"
        path="assets/icons/close.svg"
        label={Labels.close}
        onClick={() => sheet.close()}
      />
      {children}
    </div>
  )
}
