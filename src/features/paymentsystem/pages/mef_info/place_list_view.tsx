import { openScreen } from '../../../../app/open_screen'
import { Page } from '../../../../app/page'
import type { Handle } from '../../../../app/page_stack'
import { usePageState } from '../../../../app/use_page_state'
import { AssetImage } from '../../../../assets/asset_image'
import { ColorUtils } from '../../../../common/ui/colors'
import { Loaded } from '../../../../common/ui/loaded'
import { LoadedView } from '../../../../common/ui/loaded_view'
import { type ItemListDivDis, MefInfoRepo } from '../../data_layer/mef_info_repo'
import { PaymentFailures } from '../../util/payment_failures'
import './place_list_view.css'

const repository = new MefInfoRepo()

/** The divisions; then the districts of the chosen one, then its thanas. One tap on a thana closes all three. */
export function DivListView() {
  return (
    <PlaceList
      title="বিভাগ নির্বাচন করুন"
      ask={() => repository.getDivDis('division')}
      openNext={({ key }) => openScreen('DisListView', { divisionKey: key })}
    />
  )
}

export function DisListView({ divisionKey }: { divisionKey: string }) {
  return (
    <PlaceList
      title="জেলা নির্বাচন করুন"
      ask={() => repository.getDivDis('district', { division: divisionKey })}
      openNext={({ key }) => openScreen('ThanaListView', { districtKey: key })}
    />
  )
}

export function ThanaListView({ districtKey }: { districtKey: string }) {
  return (
    <PlaceList title="থানা নির্বাচন করুন" ask={() => repository.getDivDis('thana', { district: districtKey })} />
  )
}

interface PlaceListProps {
  title: string
  ask: () => Promise<ItemListDivDis[]>
  /** Lets the merchant choose what lies within the place. */
  openNext?: (place: ItemListDivDis) => Handle<ItemListDivDis[] | true>
}

class PlaceListState {
  readonly places: Loaded<ItemListDivDis[]>

  constructor(
    private readonly page: Handle<ItemListDivDis[] | true>,
    ask: PlaceListProps['ask'],
    private readonly openNext: PlaceListProps['openNext'],
  ) {
    const { ofPage } = new PaymentFailures(page)
    this.places = new Loaded(page, ask, { onFailure: ofPage, onOffline: ofPage })
  }

  choose = async (place: ItemListDivDis) => {
    const within = this.openNext ? await this.openNext(place).result : []
    if (Array.isArray(within)) this.page.close([place, ...within])
  }
}

function PlaceList({ title, ask, openNext }: PlaceListProps) {
  const state = usePageState<PlaceListState, ItemListDivDis[] | true>(
    page => new PlaceListState(page, ask, openNext),
  )
  return (
    <Page title={title}>
      <div class="place-list">
        <LoadedView of={state.places} placeholder={null}>
          {places =>
            places.map(place => (
              <button key={place.key} type="button" onClick={() => state.choose(place)}>
                {place.name}
                <AssetImage path="assets/icons/chevron_right.svg" width={18} color={ColorUtils.grey3} />
              </button>
            ))
          }
        </LoadedView>
      </div>
    </Page>
  )
}
