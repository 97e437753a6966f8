import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { PageButton } from '../../../common/ui/buttons/page_button'
import { NetworkImage } from '../../../common/ui/images/network_image'
import { Labels } from '../../../common/ui/labels'
import { LoadedView } from '../../../common/ui/loaded_view'
import { EmptyView } from '../../../common/ui/page_states/empty_view'
import { AddBox } from '../add_box'
import { BannerPicturesState } from './banner_pictures_state'
import './banner_pictures_view.css'

export function BannerPicturesView({ bannerId }: { bannerId?: number | undefined }) {
  const state = usePageState('BannerImageListView', page => new BannerPicturesState(page, bannerId))
  return (
    <Page title="ব্যানার" footer={<PageButton label="সেভ করুন" onClick={state.save} />}>
      <div class="banner-pictures">
        <AddBox
          text="নতুন ব্যানার যোগ"
          icon="assets/images/pos/banner_add_icon.svg"
          onClick={state.pickOwnImage}
        />
        <p>(সর্বনিম্ন ৬০০ পিক্সেল, ২০০ কেবি,অনুপাত ১ঃ৩)</p>
        <LoadedView of={state.images}>
          {images =>
            images.length === 0 ? (
              <EmptyView
                image="assets/images/empty_box.png"
                message="There is no image in your list."
                subMessage="এখন পর্যন্ত বিক্রির খাতা দিয়ে কোন কিছু বিক্রি করা হয় নি।"
              />
            ) : (
              images.map((image, place) => (
                <button
                  type="button"
                  key={place}
                  aria-label={`${Labels.picture} ${place + 1}`}
                  aria-pressed={state.isSelected(image)}
                  onClick={() => {
                    state.tapped.value = image
                  }}
                >
                  <NetworkImage url={image.imageLink} width="100%" height={200} />
                  {state.isSelected(image) && (
                    <AssetImage path="assets/images/pos/green_check.svg" width={32} />
                  )}
                </button>
              ))
            )
          }
        </LoadedView>
      </div>
    </Page>
  )
}
