import { useEffect } from 'preact/hooks'
import { type Handle, pageStack } from '../../../app/page_stack'
import { usePage, usePageTitleId } from '../../../app/page_stack_view'
import { AssetImage } from '../../../assets/asset_image'
import { isBackEndSilent } from '../../../common/api/back_end_silence'
import { countBn } from '../../../common/formats/amounts'
import { Button } from '../../../common/ui/buttons/button'
import { IconButton } from '../../../common/ui/buttons/icon_button'
import { Labels } from '../../../common/ui/labels'
import { onForeground } from '../../../platform/foreground'
import { Cart } from '../cart/cart'
import './waiting_sales_offer.css'
import { WaitingSalesOfferState } from './waiting_sales_offer_state'

/** Milliseconds until the next check if the back-end hasn't replied. */
const retryDelay = 30_000

/**
 * Offers to send the waiting sales, in a dialog, when there is a network, the cart is empty and the owner
 * isn't typing. Offers the same sales only once. Renders nothing itself.
 */
export function WaitingSalesOffer() {
  const page = usePage()
  useEffect(() => {
    let isShown = true
    let lastOffered: number | undefined
    let isLooking = false
    let nextLook: ReturnType<typeof setTimeout> | undefined
    const offer = async () => {
      if (isLooking || !isShown) return
      isLooking = true
      clearTimeout(nextLook)
      const state = await WaitingSalesOfferState.find(lastOffered).catch(console.error)
      isLooking = false
      if (isBackEndSilent.peek()) nextLook = setTimeout(offer, retryDelay)
      if (!state || !isShown || !page.isOnTop || new Cart().lineCount > 0) return
      const field = document.activeElement?.closest('input')
      if (field) return field.addEventListener('blur', offer, { once: true })
      lastOffered = state.newestKey
      openOffer(state)
    }
    // The connection may work again when one of these happens. `subscribe` also calls `offer` at once.
    const stops = [page.onUncovered(offer), onForeground(offer), isBackEndSilent.subscribe(offer)]
    return () => {
      isShown = false
      clearTimeout(nextLook)
      for (const stop of stops) stop()
    }
  }, [page])
  return null
}

function openOffer(state: WaitingSalesOfferState) {
  pageStack.openDialog(dialog => <OfferDialog dialog={dialog} state={state} />, {
    class: 'waiting-sales-offer-dialog',
  })
}

function OfferDialog({ dialog, state }: { dialog: Handle; state: WaitingSalesOfferState }) {
  const { total } = state
  const isOffered = state.sent.value === undefined
  const isDone = state.fraction.value === 1
  const titleId = usePageTitleId()
  const send = async () => {
    if (!(await state.send())) dialog.close()
  }
  return (
    <div class="waiting-sales-offer">
      {(isOffered || isDone || state.canLeave.value) && (
        <IconButton
          class="waiting-sales-offer-close"
          path="assets/images/cross_black.svg"
          label={Labels.close}
          onClick={() => dialog.close()}
        />
      )}
      {isOffered ? (
        <>
          <AssetImage path="assets/images/pos/info.svg" width={48} />
          <h2 id={titleId}>আপনার {countBn(total)} টি অফলাইন অর্ডার রয়েছে।</h2>
          <Button text="সিঙ্ক করুন" onClick={send} />
          <button type="button" class="waiting-sales-offer-later" onClick={() => dialog.close()}>
            এখন নয়
          </button>
        </>
      ) : (
        <>
          {isDone ? (
            <>
              <AssetImage path="assets/images/pos/success.svg" width={100} />
              <h2 id={titleId}>আপনার {countBn(total)} অফলাইন অর্ডার সফল ভাবে সিঙ্ক হয়েছে।</h2>
            </>
          ) : (
            <>
              <h2 id={titleId}>অফলাইন অর্ডার সিঙ্ক হচ্ছে...</h2>
              <AssetImage path="assets/images/pos/pos_module.svg" width={120} />
            </>
          )}
          <SendingProgress fraction={state.fraction.value} />
        </>
      )}
    </div>
  )
}

function SendingProgress({ fraction }: { fraction: number }) {
  const percentage = Math.floor(fraction * 100)
  return (
    <div class="waiting-sales-offer-progress">
      <span>{countBn(percentage)}%</span>
      <span>{countBn(100)}%</span>
      <progress value={fraction} aria-label={`${percentage}%`} />
    </div>
  )
}
