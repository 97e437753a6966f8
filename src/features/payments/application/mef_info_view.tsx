import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { CustomSingleButtonBottomSheet } from '../../../common/ui/buttons/bottom_sheet_buttons'
import { CustomAppBar } from '../../../common/ui/custom_app_bar'
import { LedgrinCommonUtil } from '../../../common/ui/dialogs/ledgrin_common_util'
import { LoadedView } from '../../../common/ui/loaded_view'
import { MefField } from './mef_field'
import './mef_info_view.css'
import { MefInfoState, type MefSection } from './mef_info_state'

/** One section of an application to a gateway. */
export function ScreenMefFormInfo(section: MefSection) {
  const state = usePageState('ScreenMefFormInfo', page => new MefInfoState(page, section))
  const loading = <div class="mef-info-loading">{LedgrinCommonUtil.showProgressDialog()}</div>
  return (
    <Page
      bar={<CustomAppBar title={section.title ?? 'প্রয়ােজনীয় ডকুমেন্ট আপলোড '} />}
      footer={<CustomSingleButtonBottomSheet text="এগিয়ে যান" onClick={state.save} />}
    >
      <div class="mef-info">
        <p>সকল তথ্য ইংরেজিতে প্রদান করুন</p>
        <LoadedView of={state.fields} placeholder={loading}>
          {fields => fields.map((field, index) => <MefField key={index} field={field} form={state.form} />)}
        </LoadedView>
      </div>
    </Page>
  )
}
