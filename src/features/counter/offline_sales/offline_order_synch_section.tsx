import { useEffect } from 'preact/hooks'
import { type Handle, pageStack } from '../../../app/page_stack'
import { usePage } from '../../../app/page_stack_view'
import { AssetImage } from '../../../assets/asset_image'
import { countBn } from '../../../common/formats/amounts'
import { Button } from '../../../common/ui/buttons/button'
import { IconButton } from '../../../common/ui/buttons/icon_button'
import { Spoken } from '../../../common/ui/spoken'
import './offline_order_synch_section.css'
import { OfflineOrderSynchState } from './offline_order_synch_state'

/** Shows nothing itself. When sales wait and there is a network, it offers to send them. */
export function OfflineOrderSynchSection() {
  const page = usePage()
  useEffect(() => {
    void OfflineOrderSynchState.find().then(state => {
      if (state && page.isOpen) openSynchDialog(state)
    })
  }, [page])
  return null
}

function openSynchDialog(state: OfflineOrderSynchState) {
  pageStack.openDialog(dialog => <SynchDialog dialog={dialog} state={state} />, {
    class: 'offline-order-synch-dialog',
  })
}

function SynchDialog({ dialog, state }: { dialog: Handle; state: OfflineOrderSynchState }) {
  const { total } = state
  const isOffered = state.sent.value === undefined
  const isDone = state.fraction.value === 1
  const sync = async () => {
    if (!(await state.sync())) dialog.close()
  }
  return (
    <div class="offline-order-synch">
      {(isOffered || isDone) && (
        <IconButton
          class="offline-order-synch-close"
          path="assets/images/cross_black.svg"
          label={Spoken.close}
          onClick={() => dialog.close()}
        />
      )}
      {isOffered ? (
        <>
          <AssetImage path="assets/images/pos/info.svg" width={48} />
          <h2>আপনার {countBn(total)} টি অফলাইন অর্ডার রয়েছে।</h2>
          <Button text="সিঙ্ক করুন" onClick={sync} />
          <button type="button" class="offline-order-synch-later" onClick={() => dialog.close()}>
            এখন নয়
          </button>
        </>
      ) : (
        <>
          {isDone ? (
            <>
              <AssetImage path="assets/images/pos/success.svg" width={100} />
              <h2>আপনার {countBn(total)} অফলাইন অর্ডার সফল ভাবে সিঙ্ক হয়েছে।</h2>
            </>
          ) : (
            <>
              <h2>অফলাইন অর্ডার সিঙ্ক হচ্ছে...</h2>
              <AssetImage path="assets/images/pos/pos_module.svg" width={120} />
            </>
          )}
          <SynchProgress fraction={state.fraction.value} />
        </>
      )}
    </div>
  )
}

function SynchProgress({ fraction }: { fraction: number }) {
  const percentage = Math.floor(fraction * 100)
  return (
    <div class="offline-order-synch-progress">
      <span>{countBn(percentage)}%</span>
      <span>{countBn(100)}%</span>
      <progress value={fraction} aria-label={`${percentage}%`} />
    </div>
  )
}
