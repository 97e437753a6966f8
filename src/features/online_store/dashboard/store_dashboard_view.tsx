import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { Button } from '../../../common/ui/buttons/button'
import { IconMenuButton } from '../../../common/ui/buttons/icon_menu'
import { useGuardedTap } from '../../../common/ui/buttons/use_guarded_tap'
import { NetworkImage } from '../../../common/ui/images/network_image'
import { Labels } from '../../../common/ui/labels'
import { LoadedView } from '../../../common/ui/loaded_view'
import { LowBalanceBanner, PublishStoreBanner } from '../../../common/ui/notices/store_banners'
import { openStoreFaq } from '../store_menu'
import { PullToRefresh } from './pull_to_refresh'
import type { StoreFigures } from './store_figures'
import { OrderSummary, ProductSummary, StoreSummary } from './summaries'
import './store_dashboard_view.css'
import { StoreDashboardState } from './store_dashboard_state'

export function StoreDashboardView() {
  const state = usePageState('WebStoreDashboardView', page => new StoreDashboardState(page))
  return (
    <Page title="অনলাইন স্টোর" actions={<IconMenuButton entries={state.menuEntries} />}>
      <LoadedView of={state.figures}>
        {figures => (
          <PullToRefresh onRefresh={state.figures.load}>
            <Sections state={state} figures={figures} />
          </PullToRefresh>
        )}
      </LoadedView>
    </Page>
  )
}

function Sections({ state, figures }: { state: StoreDashboardState; figures: StoreFigures }) {
  const isPublished = state.isPublished.value
  return (
    <>
      {state.isBalanceLow.value && <LowBalanceBanner onClose={state.hideLowBalance} />}
      {!isPublished && <PublishStoreBanner onPublish={state.publish} />}
      <div class="store-dashboard">
        {state.paymentBanner.value && (
          <PaymentBanner url={state.paymentBanner.value} onClick={state.startPayments} />
        )}
        {isPublished && <ShareCard state={state} />}
        <StoreSummary state={state} figures={figures} />
        <OrderSummary state={state} figures={figures} />
        <ProductSummary state={state} figures={figures} />
        <MenuCard
          icon="store_settings_dashboard_settings"
          title="অনলাইন স্টোর সেটিংস"
          onClick={state.openSettings}
        />
        <MenuCard icon="store_settings_dashboard_home" title="হোম সেটিংস" onClick={state.openHomePage} />
        {figures.lacksDelivery && (
          <MenuCard icon="delivery" title="ডেলিভারি সিস্টেম যোগ করুন" onClick={() => state.visit('delivery')} />
        )}
        <MenuCard
          icon="store_settings_dashboard_faq"
          title="অনলাইনে বিক্রি সম্পর্কিত তথ্য"
          onClick={openStoreFaq}
        />
      </div>
    </>
  )
}

function PaymentBanner({ url, onClick }: { url: string; onClick: () => void }) {
  return (
    <button
      type="button"
      class="store-dashboard-payment"
      aria-label={Labels.digitalPayments}
      onClick={useGuardedTap(onClick)}
    >
      <NetworkImage url={url} width="100%" height={72} />
    </button>
  )
}

function ShareCard({ state }: { state: StoreDashboardState }) {
  const preview = useGuardedTap(state.preview)
  const share = useGuardedTap(state.share)
  return (
    <section class="white-card">
      <div class="store-dashboard-share">
        <AssetImage path="assets/images/pos/icon_store_share.png" width={48} />
        <div>
          <h2>আপনার অনলাইন স্টোর শেয়ার করুন</h2>
          <p>সোশ্যাল মিডিয়াতে অনলাইন স্টোর শেয়ার করে নতুন কাস্টমারের কাছে পৌঁছে যান খুব সহজেই!</p>
        </div>
      </div>
      <div class="store-dashboard-share-buttons">
        <Button text="স্টোর দেখুন" look="outlined" icon="assets/icons/visibility.svg" onClick={preview} />
        <Button text="শেয়ার করুন" icon="assets/icons/share.svg" onClick={share} />
      </div>
    </section>
  )
}

function MenuCard({ icon, title, onClick }: { icon: string; title: string; onClick: () => void }) {
  return (
    <button type="button" class="white-card link-row store-dashboard-menu" onClick={onClick}>
      <AssetImage path={`assets/images/pos/${icon}.svg`} />
      <span>{title}</span>
      <AssetImage path="assets/images/next.svg" color="var(--primary)" />
    </button>
  )
}
