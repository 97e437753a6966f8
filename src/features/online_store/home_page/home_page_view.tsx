import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { PageButton } from '../../../common/ui/buttons/page_button'
import { LoadedView } from '../../../common/ui/loaded_view'
import { AddBox } from '../add_box'
import { HomePageState } from './home_page_state'
import { SectionList } from './section_list'
import './home_page_view.css'

export function HomePageView() {
  const state = usePageState('ThemeSettingsView', page => new HomePageState(page))
  return (
    <Page
      title="হোম সেটিংস"
      footer={state.homePage.value.value && <PageButton label="সেভ এবং প্রিভিউ" onClick={state.save} />}
    >
      <div class="card-page home-page">
        {state.homePage.progress.value !== 'waiting' && <BannerCard onClick={state.openBanners} />}
        <LoadedView of={state.homePage}>
          {({ sections }) => (
            <>
              <SectionList sections={sections} onMove={state.move} onRemove={state.remove} />
              <AddBox text="নতুন সেকশন যোগ" onClick={state.addSections} />
            </>
          )}
        </LoadedView>
      </div>
    </Page>
  )
}

function BannerCard({ onClick }: { onClick: () => void }) {
  return (
    <button type="button" class="white-card home-page-banner" onClick={onClick}>
      <b>১</b>
      <span>অনলাইন স্টোর ব্যানার</span>
      <AssetImage path="assets/images/next.svg" />
    </button>
  )
}
