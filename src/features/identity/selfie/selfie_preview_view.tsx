import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { Button } from '../../../common/ui/buttons/button'
import { TextButton } from '../parts/text_button'
import './selfie_preview_view.css'
import { SelfiePreviewState } from './selfie_preview_state'

export function SelfiePreview() {
  const state = usePageState('ScreenSelfiePreview', page => new SelfiePreviewState(page))
  return (
    <Page
      title="নিজের ছবি তুলুন"
      footer={
        <div class="selfie-preview-foot">
          <Button text="জমা দিন" onClick={state.submit} />
          <TextButton text="আবার ছবি তুলুন" onClick={state.retake} />
        </div>
      }
    >
      <div class="selfie-preview">
        <img src={state.image} alt="" />
      </div>
    </Page>
  )
}
