import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { PageButton } from '../../../common/ui/buttons/page_button'
import { LoadedView } from '../../../common/ui/loaded_view'
import { OneLineBar } from '../parts/one_line_bar'
import { SectionField } from './section_field'
import './section_view.css'
import { type OpenedSection, SectionState } from './section_state'

/** Shows one section of an application to a gateway. */
export function ApplicationSection(section: OpenedSection) {
  const state = usePageState('ScreenMefFormInfo', page => new SectionState(page, section))
  return (
    <Page
      bar={<OneLineBar title={section.title ?? 'প্রয়ােজনীয় ডকুমেন্ট আপলোড '} />}
      footer={state.fields.value.value && <PageButton label="এগিয়ে যান" onClick={state.save} />}
    >
      <div class="section-view">
        <p>সকল তথ্য ইংরেজিতে প্রদান করুন</p>
        <LoadedView of={state.fields}>
          {fields =>
            fields.map((field, index) => <SectionField key={index} field={field} form={state.form} />)
          }
        </LoadedView>
      </div>
    </Page>
  )
}
