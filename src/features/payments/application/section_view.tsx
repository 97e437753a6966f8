import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { BottomSaveButton } from '../../../common/ui/buttons/bottom_save_button'
import { CustomAppBar } from '../../../common/ui/custom_app_bar'
import { ProgressView } from '../../../common/ui/dialogs/progress_dialog'
import { LoadedView } from '../../../common/ui/loaded_view'
import { SectionField } from './section_field'
import './section_view.css'
import { type OpenedSection, SectionState } from './section_state'

/** One section of an application to a gateway. */
export function ApplicationSection(section: OpenedSection) {
  const state = usePageState('ScreenMefFormInfo', page => new SectionState(page, section))
  const loading = (
    <div class="section-view-loading">
      <ProgressView message="অপেক্ষা করুন..." isLarge />
    </div>
  )
  return (
    <Page
      bar={<CustomAppBar title={section.title ?? 'প্রয়ােজনীয় ডকুমেন্ট আপলোড '} />}
      footer={<BottomSaveButton label="এগিয়ে যান" onClick={state.save} />}
    >
      <div class="section-view">
        <p>সকল তথ্য ইংরেজিতে প্রদান করুন</p>
        <LoadedView of={state.fields} placeholder={loading}>
          {fields =>
            fields.map((field, index) => <SectionField key={index} field={field} form={state.form} />)
          }
        </LoadedView>
      </div>
    </Page>
  )
}
