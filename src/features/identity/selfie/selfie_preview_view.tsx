import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { ButtonBuilder } from '../parts/button_builder'
import './selfie_preview_view.css'
import { SelfiePreviewState } from './selfie_preview_state'

export function ScreenSelfiePreview() {
  const state = usePageState('ScreenSelfiePreview', page => new SelfiePreviewState(page))
  return (
    <Page
      title="নিজের ছবি তুলুন"
      footer={
        <div class="selfie-preview-foot">
          <ButtonBuilder text="জমা দিন" onClick={state.submitData} />
          <ButtonBuilder type="link" text="আবার ছবি তুলুন" onClick={state.retake} />
        </div>
      }
    >
      <div class="selfie-preview">
        <img src={state.image} alt="" />
      </div>
    </Page>
  )
}
