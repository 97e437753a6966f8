import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { Button } from '../../../common/ui/buttons/button'
import { ButtonBar } from '../../../common/ui/buttons/button_bar'
import { PicturePreview } from '../../../common/ui/images/picture_preview'
import { DashedBorder } from '../../../common/ui/notices/dashed_border'
import type { Side } from '../check/identity_check'
import { GoldWarning } from '../parts/gold_warning'
import { CardPhotosState } from './card_photos_state'
import './card_photos_view.css'

const slots = {
  FRONT: {
    emptyTitle: 'জাতীয় পরিচয় পত্রের সামনের অংশের ছবি তুলুন',
    title: 'আপনার জাতীয় পরিচয় পত্রের সামনের অংশের ছবি',
    placeholder: 'assets/images/nid/nid_front_placeholder.svg',
  },
  BACK: {
    emptyTitle: 'জাতীয় পরিচয় পত্রের পেছনের অংশের ছবি তুলুন',
    title: 'জাতীয় পরিচয় পত্রের পেছনের অংশের ছবি',
    placeholder: 'assets/images/nid/nid_back_placeholder.svg',
  },
}

export function CardPhotos() {
  const state = usePageState('EkycJourney', page => new CardPhotosState(page))
  const error = state.error.value
  return (
    <Page
      title="NID-এর ছবি দিন"
      footer={
        <ButtonBar>
          <Button text="এগিয়ে যান" isIdle={!state.canContinue.value} onClick={state.goOn} />
        </ButtonBar>
      }
    >
      <div class="card-photos">
        {error !== undefined && (
          <div key={error} ref={bringIntoSight}>
            <GoldWarning text={error} />
          </div>
        )}
        <Slot side="FRONT" state={state} />
        <Slot side="BACK" state={state} />
      </div>
    </Page>
  )
}

/** Scrolls to the error at the top of the page. The toast with the same text can't cover it there. */
function bringIntoSight(error: Element | null) {
  error?.scrollIntoView({ block: 'nearest' })
}

function Slot({ side, state }: { side: Side; state: CardPhotosState }) {
  const { emptyTitle, title, placeholder } = slots[side]
  const photo = state.photos[side].value
  const shownTitle = photo ? title : emptyTitle
  return (
    <section class="card-photos-slot">
      <h2>{shownTitle}</h2>
      <button
        type="button"
        class="card-photos-frame"
        aria-label={shownTitle}
        onClick={() => state.captureImage(side)}
      >
        <DashedBorder color="#C4C4C4" radius={8} dash={5} gap={5} />
        {photo ? (
          <PicturePreview picture={photo} />
        ) : (
          <AssetImage path={placeholder} width="100%" height="100%" />
        )}
        <span class="card-photos-edit">
          <AssetImage
            path={state.canContinue.value ? 'assets/icons/edit.svg' : 'assets/images/camera_icon.svg'}
            color="#fff"
          />
        </span>
      </button>
    </section>
  )
}
