import { openScreen } from '../../../app/open_screen'
import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { LoadedView } from '../../../common/ui/loaded_view'
import { SectionRepository } from '../data/section_repository'
import { type AskForPlaces, type OpenNext, PlaceListState } from './place_list_state'
import './place_list_view.css'

const repository = new SectionRepository()

/** Lists the divisions, which lead to districts and thanas. Choosing a thana closes all three pages. */
export function Divisions() {
  return (
    <PlaceList
      title="বিভাগ নির্বাচন করুন"
      ask={() => repository.getPlaces('division')}
      openNext={({ key }) => openScreen('DisListView', { divisionKey: key })}
    />
  )
}

export function Districts({ divisionKey }: { divisionKey: string }) {
  return (
    <PlaceList
      title="জেলা নির্বাচন করুন"
      ask={() => repository.getPlaces('district', { division: divisionKey })}
      openNext={({ key }) => openScreen('ThanaListView', { districtKey: key })}
    />
  )
}

export function Thanas({ districtKey }: { districtKey: string }) {
  return (
    <PlaceList title="থানা নির্বাচন করুন" ask={() => repository.getPlaces('thana', { district: districtKey })} />
  )
}

interface PlaceListProps {
  title: string
  ask: AskForPlaces
  openNext?: OpenNext
}

function PlaceList({ title, ask, openNext }: PlaceListProps) {
  const state = usePageState('DivListView', page => new PlaceListState(page, ask, openNext))
  return (
    <Page title={title}>
      <div class="place-list">
        <LoadedView of={state.places}>
          {places =>
            places.map(place => (
              <button key={place.key} type="button" class="link-row" onClick={() => state.choose(place)}>
                {place.name}
                <AssetImage path="assets/icons/chevron_right.svg" width={18} />
              </button>
            ))
          }
        </LoadedView>
      </div>
    </Page>
  )
}
