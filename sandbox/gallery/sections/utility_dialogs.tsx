import { pageStack } from '../../../src/app/page_stack'
import { ApiFailure } from '../../../src/common/api/api_failure'
import { knownFailures } from '../../../src/common/api/known_failures'
import { openLeaveEntryDialog } from '../../../src/common/ui/dialogs/leave_entry_dialog'
import { openNoInternetDialog } from '../../../src/common/ui/dialogs/no_internet_dialog'
import {
  openProgressDialog,
  ProgressView,
  showProgressDuring,
} from '../../../src/common/ui/dialogs/progress_dialog'
import { openSuccessDialog } from '../../../src/common/ui/dialogs/success_dialog'
import { openWrongDataDialog } from '../../../src/common/ui/dialogs/wrong_data_dialog'
import { toasts } from '../../../src/common/ui/toasts/toasts'
import { showErrorDialog } from '../../../src/features/accounting/parts/show_error_dialog'
import { PaymentFailures } from '../../../src/features/payments/parts/payment_failures'
import { openSavedDialog } from '../../../src/features/payments/parts/saved_dialog'
import { Specimen, Trigger } from '../gallery'

export const title = 'Utility dialogs'

const failure = 'কিছু একটা সমস্যা হয়েছে!'
const longText = Array(12).fill(failure).join(' ')
const leaving = 'আপনার এন্ট্রি এখনও শেষ হয়নি, এন্ট্রি যোগ করায় ফেরত যেতে চান? '

export function Section() {
  const openPage = () => pageStack.push(() => <h1 class="gallery-page">A page to leave</h1>)
  const request = async () => {
    await showProgressDuring(new Promise(resolve => setTimeout(resolve, 2000)))
    toasts.showSuccess('2 s')
  }
  return (
    <>
      <Specimen name="Payments">
        {(['showAndLeave', 'show'] as const).map(kind => (
          <Trigger
            key={kind}
            name={`PaymentFailures, ${kind}`}
            onClick={() => {
              openPage()
              new PaymentFailures(openPage())[kind](new ApiFailure(failure))
            }}
          />
        ))}
        <Trigger
          name="Payments, no internet"
          onClick={() =>
            new PaymentFailures(openPage()).showAndLeave(new ApiFailure(knownFailures.noNetwork))
          }
        />
        <Trigger name="openWrongDataDialog" onClick={openWrongDataDialog} />
        <Trigger name="openSavedDialog" onClick={() => openSavedDialog('large')} />
      </Specimen>
      <Specimen name="ProgressView" onSheet>
        <ProgressView message="অপেক্ষা করুন..." isLarge />
      </Specimen>
      <Specimen name="Accounting">
        <Trigger name="openNoInternetDialog" onClick={() => openNoInternetDialog('large')} />
        <Trigger name="Accounting, showErrorDialog" onClick={() => showErrorDialog(failure)} />
        <Trigger name="Accounting, showErrorDialog, long" onClick={() => showErrorDialog(longText)} />
        <Trigger name="openSuccessDialog" onClick={() => openSuccessDialog('এন্ট্রি যোগ হয়েছে', 'large')} />
        <Trigger name="openSuccessDialog, long" onClick={() => openSuccessDialog(longText, 'large')} />
        <Trigger
          name="openLeaveEntryDialog"
          onClick={() => openLeaveEntryDialog(leaving, 'এন্ট্রি যোগ করুন', openPage().close)}
        />
        <Trigger name="openProgressDialog" onClick={() => openProgressDialog('অপেক্ষা করুন...')} />
        <Trigger name="showProgressDuring, 2 s" onClick={request} />
      </Specimen>
    </>
  )
}
