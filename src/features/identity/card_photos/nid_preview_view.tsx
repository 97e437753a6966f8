import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { PicturePreview } from '../../../common/ui/images/picture_preview'
import type { Picture } from '../../../platform/pictures'
import type { Side } from '../check/ekyc_controller'
import { photoTitles } from '../check/ekyc_string'
import { NidPreviewState } from './nid_preview_state'
import './nid_preview_view.css'

/** A new photo of the card, to be taken or taken again. Back keeps it. */
export function ScreenNidPreview({ side, photo }: { side: Side; photo: Picture }) {
  const state = usePageState('ScreenNidPreview', page => new NidPreviewState(page, side))
  return (
    <Page
      title={photoTitles[side]}
      onBack={state.goBack}
      footer={
        <div class="nid-preview-foot">
          <button type="button" class="nid-preview-submit" onClick={state.confirm}>
            জমা দিন
          </button>
          <button type="button" class="nid-preview-retake" onClick={state.recapture}>
            আবার ছবি তুলুন
          </button>
        </div>
      }
    >
      <div class="nid-preview">
        <PicturePreview picture={photo} />
      </div>
    </Page>
  )
}
