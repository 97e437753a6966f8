import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { PageButton } from '../../../common/ui/buttons/page_button'
import { NetworkImage } from '../../../common/ui/images/network_image'
import { LoadedView } from '../../../common/ui/loaded_view'
import { SectionChoiceState } from './section_choice_state'
import { type SectionKind, sectionKinds } from './section_kinds'
import './section_choice_view.css'

export function SectionChoiceView({ kind }: { kind: SectionKind }) {
  const state = usePageState('ThemeSettingsSelectionView', page => new SectionChoiceState(page, kind))
  const add = <PageButton label="যোগ করুন" enabled={state.ticked.value.size > 0} onClick={state.add} />
  return (
    <Page title={`${sectionKinds[kind].title} নির্বাচন করুন`} footer={state.offers.value.value && add}>
      <LoadedView of={state.offers}>
        {offers => (
          <div class="card-page section-choice">
            {offers.map((offer, place) => (
              <div key={place} class="white-card">
                {offer.image === undefined ? (
                  <AssetImage path="assets/images/pos/home_category_placeholder.svg" width={40} />
                ) : (
                  <NetworkImage url={offer.image} width={40} height={40} isRound />
                )}
                <span>{offer.label}</span>
                <label>
                  <input
                    type="checkbox"
                    aria-label={offer.label}
                    checked={state.ticked.value.has(offer)}
                    onChange={() => state.tick(offer)}
                  />
                </label>
              </div>
            ))}
          </div>
        )}
      </LoadedView>
    </Page>
  )
}
