import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { NetworkImage } from '../../../common/ui/images/network_image'
import { LoadedView } from '../../../common/ui/loaded_view'
import { NoticeBox } from '../../../common/ui/notices/notice_box'
import { EmptyView } from '../../../common/ui/page_states/empty_view'
import { AddBox } from '../add_box'
import type { Banner } from '../data/banner'
import { BannerListState } from './banner_list_state'
import './banner_list_view.css'

const maxBanners = 5

export function BannerListView() {
  const state = usePageState('BannerListView', page => new BannerListState(page))
  return (
    <Page title="ব্যানার সেটিংস">
      <div class="card-page banner-list">
        <NoticeBox
          icon="assets/images/stock_warning_info.svg"
          message="আপনার নিজস্ব ব্যানার আপলোড করার জন্য ১৯২০ x ৫৬০ সাইজের ছবি আপলোড করুন।"
          look="advice"
        />
        <LoadedView of={state.banners}>
          {banners => (
            <>
              {banners.length === 0 && (
                <EmptyView
                  image="assets/images/empty_box.png"
                  message="There is not banner in your list."
                  subMessage=""
                />
              )}
              {banners.map((banner, place) => (
                <BannerCard key={place} banner={banner} onClick={() => state.edit(banner)} />
              ))}
              {banners.length < maxBanners && <AddBox text="নতুন ব্যানার যোগ" onClick={state.add} />}
            </>
          )}
        </LoadedView>
      </div>
    </Page>
  )
}

function BannerCard({ banner, onClick }: { banner: Banner; onClick: () => void }) {
  const { imageLink, title } = banner
  return (
    <button type="button" class="white-card banner-list-card" onClick={onClick}>
      <NetworkImage url={imageLink} width={64} height={64} />
      <span>{title || 'অনলাইন স্টোর ব্যানার'}</span>
      <AssetImage path="assets/images/pos/arrow_circle.svg" />
    </button>
  )
}
