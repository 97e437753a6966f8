import { ScreenPart } from '../../../../app/open_screen'
import { Page } from '../../../../app/page'
import type { ScreenArguments } from '../../../../app/screens'
import { usePageState } from '../../../../app/use_page_state'
import { AssetImage } from '../../../../assets/asset_image'
import { IconMenuButton } from '../../../../common/ui/buttons/icon_menu'
import { TabBar } from '../../../../common/ui/tabs/tab_bar'
import { TabPages } from '../../../../common/ui/tabs/tab_pages'
import { InventoryHomeState } from './inventory_home_state'
import { ProductTab } from './product_tab'
import './inventory_home_view.css'

const addLabels = ['নতুন পণ্য', 'নতুন ক্যাটাগরি', 'নতুন কালেকশন']

export function InventoryHomeView({ openOnCategoryTab, source, category }: ScreenArguments<'StockView'>) {
  const state = usePageState('StockView', () => new InventoryHomeState(openOnCategoryTab))
  return (
    <Page title="স্টক" actions={<IconMenuButton entries={state.menu} />}>
      <div class="inventory-home">
        <TabBar labels={['পণ্য', 'ক্যাটাগরি', 'কালেকশন']} current={state.tab} />
        <TabPages current={state.tab} recreated={[2]}>
          <ProductTab source={source} category={category} />
          <ScreenPart name="CategoryListView" given={{ source }} />
          <ScreenPart name="CollectionListView" given={{}} />
        </TabPages>
        <button type="button" class="green-button inventory-home-add" onClick={state.add}>
          <AssetImage path="assets/icons/add.svg" />
          {addLabels[state.tab.value]}
        </button>
      </div>
    </Page>
  )
}
