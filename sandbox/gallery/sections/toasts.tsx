import { toasts } from '../../../src/common/ui/toasts/toasts'
import { Trigger } from '../gallery'

export const title = 'Toasts'

export function Section() {
  const { showError, showLowError, showWarning, showInfo, showSuccess, showPlain, showLow, showSnackBar } =
    toasts
  return (
    <>
      <Trigger name="showError" onClick={() => showError('কিছু একটা সমস্যা হয়েছে!')} />
      <Trigger name="showWarning" onClick={() => showWarning('No Internet Found!')} />
      <Trigger name="showInfo" onClick={() => showInfo('সফল ভাবে যোগ হয়েছে')} />
      <Trigger name="showSuccess" onClick={() => showSuccess('সফল ভাবে যোগ হয়েছে')} />
      <Trigger name="showError, long" onClick={() => showError('কিছু একটা সমস্যা হয়েছে! '.repeat(8))} />
      <Trigger name="showLowError" onClick={() => showLowError('কিছু একটা সমস্যা হয়েছে!')} />
      <Trigger name="showPlain" onClick={() => showPlain('সফল ভাবে যোগ হয়েছে')} />
      <Trigger name="showLow" onClick={() => showLow('কপি হয়েছে')} />
      <Trigger name="showSnackBar" onClick={() => showSnackBar('সফল ভাবে যোগ হয়েছে')} />
    </>
  )
}
