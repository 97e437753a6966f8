import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { JourneyButton } from '../parts/journey_button'
import './selfie_preview_view.css'
import { SelfiePreviewState } from './selfie_preview_state'

export function SelfiePreview() {
  const state = usePageState('ScreenSelfiePreview', page => new SelfiePreviewState(page))
  return (
    <Page
      title="নিজের ছবি তুলুন"
      footer={
        <div class="selfie-preview-foot">
          <JourneyButton text="জমা দিন" onClick={state.submit} />
          <JourneyButton type="link" text="আবার ছবি তুলুন" onClick={state.retake} />
        </div>
      }
    >
      <div class="selfie-preview">
        <img src={state.image} alt="" />
      </div>
    </Page>
  )
}
