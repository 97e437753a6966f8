import { Page } from '../../../app/page'
import type { ScreenArguments } from '../../../app/screens'
import { usePageState } from '../../../app/use_page_state'
import { PageButton } from '../../../common/ui/buttons/page_button'
import { SearchButton, SearchField } from '../../../common/ui/form/search_field'
import { HighlightedText } from '../../../common/ui/highlighted_text'
import { LoadedView } from '../../../common/ui/loaded_view'
import { EmptyView } from '../../../common/ui/page_states/empty_view'
import { AreaPickerState } from './area_picker_state'
import './area_picker_view.css'

export function AreaPickerView({ district }: ScreenArguments<'DistrictSelectView'>) {
  const state = usePageState('DistrictSelectView', page => new AreaPickerState(page, district))
  const isSearching = state.isSearching.value
  const title = district === undefined ? ' জেলা নির্বাচন করুন' : 'থানা নির্বাচন করুন'
  const search = <SearchField text={state.searchText.value} hint="এখানে লিখুন" onInput={state.search} />
  return (
    <Page
      title={isSearching ? search : title}
      backAction={isSearching ? 'closes' : 'goes back'}
      actions={!isSearching && <SearchButton isSearching={false} onClick={state.startSearch} />}
      footer={
        <PageButton label="আপডেট করুন" enabled={Boolean(state.selectedName.value)} onClick={state.confirm} />
      }
    >
      <LoadedView of={state.areas}>{() => <Areas state={state} />}</LoadedView>
    </Page>
  )
}

function Areas({ state }: { state: AreaPickerState }) {
  const query = state.query.value
  if (state.found.value.length === 0) {
    return (
      <EmptyView
        image="assets/images/empty_box.png"
        message="কোন জেলা/ থানা পাওয়া যায়নি!"
        subMessage={query && 'দয়া করে অন্য কিছু দিয়ে সার্চ করুন।'}
      />
    )
  }
  return (
    <div class={query ? 'area-picker searched' : 'area-picker'}>
      {state.found.value.map(area => (
        <label key={area.name}>
          <input
            type="radio"
            name="area-picker"
            checked={area.name === state.selectedName.value}
            onChange={() => state.select(area)}
          />
          <span>
            <HighlightedText text={area.display_name ?? ''} query={query} />
          </span>
        </label>
      ))}
    </div>
  )
}
