import { ToastUtils } from '../../../src/common/utils/toast_utils'
import { Trigger } from '../gallery'

export const title = 'Toasts'

export function Section() {
  const { showError, showWarning, showInfo, showSuccess } = ToastUtils.instance
  return (
    <>
      <Trigger name="showError" onClick={() => showError('কিছু একটা সমস্যা হয়েছে!')} />
      <Trigger name="showWarning" onClick={() => showWarning('No Internet Found!')} />
      <Trigger name="showInfo" onClick={() => showInfo('সফল ভাবে যোগ হয়েছে')} />
      <Trigger name="showSuccess" onClick={() => showSuccess('সফল ভাবে যোগ হয়েছে')} />
    </>
  )
}
