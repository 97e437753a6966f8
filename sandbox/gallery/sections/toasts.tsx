import { ToastUtils } from '../../../src/common/utils/toast_utils'
import { Trigger } from '../gallery'

export const title = 'Toasts'

export function Section() {
  const { showError, showWarning, showInfo, showSuccess, showPlain, showSnackBar } = ToastUtils.instance
  return (
    <>
      <Trigger name="showError" onClick={() => showError('কিছু একটা সমস্যা হয়েছে!')} />
      <Trigger name="showWarning" onClick={() => showWarning('No Internet Found!')} />
      <Trigger name="showInfo" onClick={() => showInfo('সফল ভাবে যোগ হয়েছে')} />
      <Trigger name="showSuccess" onClick={() => showSuccess('সফল ভাবে যোগ হয়েছে')} />
      <Trigger name="showPlain" onClick={() => showPlain('Could not view website')} />
      <Trigger name="showSnackBar" onClick={() => showSnackBar('এই অ্যাকাউন্টটি এডিট করা সম্ভব নয়।')} />
    </>
  )
}
