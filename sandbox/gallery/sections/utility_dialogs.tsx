import { pageStack } from '../../../src/app/page_stack'
import { ApiFailure } from '../../../src/common/api/api_failure'
import { Constants } from '../../../src/common/formats/constants'
import { BasicProgressDialog } from '../../../src/common/ui/dialogs/basic_progress_dialog'
import { ProgressView } from '../../../src/common/ui/dialogs/progress_dialog'
import { openWrongDataDialog } from '../../../src/common/ui/dialogs/wrong_data_dialog'
import { ToastUtils } from '../../../src/common/ui/toasts/toast_utils'
import { LedgrinCommonUtil as AccountingUtil } from '../../../src/features/accounting/parts/ledgrin_common_util'
import { PaymentFailures } from '../../../src/features/payments/parts/payment_failures'
import { openSavedDialog } from '../../../src/features/payments/parts/saved_dialog'
import { Specimen, Trigger } from '../gallery'

export const title = 'Utility dialogs'

const failure = 'কিছু একটা সমস্যা হয়েছে!'
const longText = Array(12).fill(failure).join(' ')
const leaving = 'আপনার এন্ট্রি এখনও শেষ হয়নি, এন্ট্রি যোগ করায় ফেরত যেতে চান? '

export function Section() {
  const openPage = () => pageStack.push(() => <h1 class="gallery-page">A page to leave</h1>)
  const progress = new BasicProgressDialog()
  const request = async () => {
    await progress.during(() => new Promise(resolve => setTimeout(resolve, 2000)))
    ToastUtils.instance.showSuccess('2 s')
  }
  return (
    <>
      <Specimen name="Payments">
        {(['ofPage', 'ofEntry', 'ofQuestion', 'ofCode', 'ofDocuments'] as const).map(kind => (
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
          onClick={() => new PaymentFailures(openPage()).ofPage(new ApiFailure(Constants.internetError))}
        />
        <Trigger
          name="openWrongDataDialog"
          onClick={() => openWrongDataDialog(dialog => setTimeout(dialog.close, 1000))}
        />
        <Trigger name="openSavedDialog" onClick={() => openSavedDialog('large')} />
      </Specimen>
      <Specimen name="ProgressView" onSheet>
        <ProgressView message="অপেক্ষা করুন..." isLarge />
      </Specimen>
      <Specimen name="Accounting">
        <Trigger
          name="Accounting showNoInternetDialog"
          onClick={() => AccountingUtil.showNoInternetDialog()}
        />
        <Trigger
          name="Accounting somethingWentWrongDialog"
          onClick={() => AccountingUtil.somethingWentWrongDialog(failure, openPage())}
        />
        <Trigger
          name="Accounting somethingWentWrongDialog, long"
          onClick={() => AccountingUtil.somethingWentWrongDialog(longText)}
        />
        <Trigger
          name="Accounting showSingleButtonDialog"
          onClick={() => AccountingUtil.showSingleButtonDialog('এন্ট্রি যোগ হয়েছে')}
        />
        <Trigger
          name="Accounting showSingleButtonDialog, long"
          onClick={() => AccountingUtil.showSingleButtonDialog(longText)}
        />
        <Trigger
          name="showAreYouSureToLeaveEntryDialog"
          onClick={() =>
            AccountingUtil.showAreYouSureToLeaveEntryDialog(openPage(), leaving, 'এন্ট্রি যোগ করুন')
          }
        />
        <Trigger
          name="Accounting showProgressDialog"
          onClick={() => AccountingUtil.showProgressDialog('অপেক্ষা করুন...')}
        />
        <Trigger name="BasicProgressDialog, 2 s" onClick={request} />
      </Specimen>
    </>
  )
}
