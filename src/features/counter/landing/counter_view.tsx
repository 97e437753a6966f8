import { useEffect } from 'preact/hooks'
import { loadWhenIdle } from '../../../app/open_screen'
import { Page } from '../../../app/page'
import type { ScreenArguments } from '../../../app/screens'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { countBn, takaBn } from '../../../common/formats/amounts'
import { IconButton } from '../../../common/ui/buttons/icon_button'
import { IconMenuButton } from '../../../common/ui/buttons/icon_menu'
import { Labels } from '../../../common/ui/labels'
import { lazyComponent } from '../../../common/ui/lazy_component'
import { LoadedView } from '../../../common/ui/loaded_view'
import { hasWaitingSales } from '../../../local_database/indexed_db'
import type { CounterSale } from './counter_sale'
import { CounterState, listTab, quickSellTab } from './counter_state'
import { CounterListView } from './item_list/counter_list_view'
import { QuickSellView } from './quick_sell/quick_sell_view'
import './counter_view.css'

/** Only loaded if sales of any owner are waiting, which is rare. */
const WaitingSalesOffer = lazyComponent(async () => {
  if (!(await hasWaitingSales())) return undefined
  return (await import('../offline_sales/waiting_sales_offer')).WaitingSalesOffer
})

const nextInASale = ['PosOrderCartView', 'PosOrderPaymentView', 'PosOrderSuccessView'] as const

export function CounterView(given: ScreenArguments<'PosLandingView'>) {
  const state = usePageState('PosLandingView', page => new CounterState(page, given))
  useEffect(() => void loadWhenIdle(nextInASale), [])
  return (
    <>
      <Page title={titleOf(state)} actions={<Toolbar state={state} />} footer={<Tabs state={state} />}>
        <LoadedView of={state.settings}>{() => <Counter state={state} />}</LoadedView>
      </Page>
      <div ref={state.flights.sky} class="cart-flights-sky" aria-hidden="true" />
    </>
  )
}

function titleOf({ sale, selectedTab }: CounterState) {
  if (sale.isOrderUpdate) return 'আরও পণ্য যোগ'
  return selectedTab.value === quickSellTab ? 'কুইক সেল' : 'লিস্ট'
}

function Toolbar({ state }: { state: CounterState }) {
  const { flights, menu } = state
  const { units, hasCustomer, isOrderUpdate, openCart } = state.sale
  return (
    <>
      <button
        type="button"
        class={units.value > 0 ? 'counter-view-cart' : 'counter-view-cart empty'}
        aria-label={`${Labels.cart} ${countBn(units.value)}`}
        onClick={openCart}
      >
        <span ref={flights.cart}>{countBn(units.value)}</span>
      </button>
      {!isOrderUpdate && (
        <>
          {hasCustomer.value ? (
            <IconMenuButton
              icon="assets/images/customer_check.svg"
              label={Labels.customer}
              entries={menu.customerEntries}
              onSelect={menu.choose}
            />
          ) : (
            <IconButton
              class="icon-menu-button"
              path="assets/images/add_customer.svg"
              label={Labels.customer}
              onClick={menu.addCustomer}
            />
          )}
          <IconMenuButton entries={menu.entries} onSelect={menu.choose} />
        </>
      )}
    </>
  )
}

/** Shows the total of the sale above the selected tab. */
function Counter({ state }: { state: CounterState }) {
  const { flights, list, sale, selectedTab } = state
  const isListShown = selectedTab.value === listTab
  return (
    <div class="counter-view">
      <WaitingSalesOffer key={sale.lastUnplaced.value} />
      <TotalsBar sale={sale} />
      <div class="counter-view-pages">
        {!isListShown && <QuickSellView key={sale.saleNumber.value} sale={sale} flights={flights} />}
        {list.value && (
          <div class={isListShown ? 'counter-view-list' : 'counter-view-list left'} inert={!isListShown}>
            <CounterListView state={list.value} />
          </div>
        )}
      </div>
    </div>
  )
}

/** Shows the total. It is a separate component, so that a new total is rendered without the list below it. */
function TotalsBar({ sale }: { sale: CounterSale }) {
  const amount = sale.totalAmount.value
  return (
    <button
      type="button"
      class={amount > 0 ? 'counter-view-total' : 'counter-view-total empty'}
      aria-live="polite"
      onClick={sale.openPayment}
    >
      মোট {takaBn(amount)}
      <AssetImage path="assets/icons/chevron_right.svg" color="#fff" />
    </button>
  )
}

const tabs = [
  {
    label: 'কুইক সেল',
    icon: 'assets/images/quick_sell_grey.svg',
    chosen: 'assets/images/quick_sell_green.svg',
  },
  {
    label: 'লিস্ট',
    icon: 'assets/images/pos_landing_grey.svg',
    chosen: 'assets/images/pos_landing_green.svg',
  },
]

function Tabs({ state }: { state: CounterState }) {
  return (
    <div class="counter-view-tabs" role="tablist">
      {tabs.map(({ label, icon, chosen }, tab) => {
        const isSelected = state.selectedTab.value === tab
        return (
          <button
            type="button"
            key={label}
            role="tab"
            aria-selected={isSelected}
            onClick={() => state.selectTab(tab)}
          >
            <AssetImage path={isSelected ? chosen : icon} />
            {label}
          </button>
        )
      })}
    </div>
  )
}
