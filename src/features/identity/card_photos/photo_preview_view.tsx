import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { Button } from '../../../common/ui/buttons/button'
import { PicturePreview } from '../../../common/ui/images/picture_preview'
import type { Picture } from '../../../platform/pictures'
import type { Side } from '../check/identity_check'
import { photoTitles } from '../check/messages'
import { TextButton } from '../parts/text_button'
import { PhotoPreviewState } from './photo_preview_state'
import './photo_preview_view.css'

/** Shows a new photo of the card, which the owner accepts or takes again. Going back also keeps the photo. */
export function PhotoPreview({ side, photo }: { side: Side; photo: Picture }) {
  const state = usePageState('ScreenNidPreview', page => new PhotoPreviewState(page, side))
  return (
    <Page
      title={photoTitles[side]}
      onBack={state.goBack}
      footer={
        <div class="photo-preview-foot">
          <Button text="জমা দিন" onClick={state.confirm} />
          <TextButton text="আবার ছবি তুলুন" onClick={state.recapture} />
        </div>
      }
    >
      <div class="photo-preview">
        <PicturePreview picture={photo} />
      </div>
    </Page>
  )
}
