import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { PageButton } from '../../../common/ui/buttons/page_button'
import { NetworkImage } from '../../../common/ui/images/network_image'
import { LoadedView } from '../../../common/ui/loaded_view'
import { EmptyView } from '../../../common/ui/page_states/empty_view'
import { type Offer, SectionChoiceState } from './section_choice_state'
import { type SectionKind, sectionKinds } from './section_kinds'
import './section_choice_view.css'

export function SectionChoiceView({ kind }: { kind: SectionKind }) {
  const state = usePageState('ThemeSettingsSelectionView', page => new SectionChoiceState(page, kind))
  const hasOffers = Boolean(state.offers.value.value?.length)
  const add = <PageButton label="যোগ করুন" enabled={state.ticked.value.size > 0} onClick={state.add} />
  return (
    <Page title={`${sectionKinds[kind].title} নির্বাচন করুন`} footer={hasOffers && add}>
      <LoadedView of={state.offers}>
        {offers =>
          offers.length === 0 ? (
            <EmptyView image="assets/images/empty_box.png" message="কোন তথ্য নেই!" subMessage="" />
          ) : (
            <div class="card-page section-choice">
              {offers.map((offer, place) => (
                <OfferCard
                  key={place}
                  offer={offer}
                  isTicked={state.ticked.value.has(offer)}
                  onTick={() => state.tick(offer)}
                />
              ))}
            </div>
          )
        }
      </LoadedView>
    </Page>
  )
}

interface OfferCardProps {
  offer: Offer
  isTicked: boolean
  onTick: () => void
}

function OfferCard({ offer, isTicked, onTick }: OfferCardProps) {
  return (
    <label class="white-card">
      {offer.image === undefined ? (
        <AssetImage path="assets/images/pos/home_category_placeholder.svg" width={40} />
      ) : (
        <NetworkImage url={offer.image} width={40} height={40} isRound />
      )}
      <span>{offer.label}</span>
      <input type="checkbox" checked={isTicked} onChange={onTick} />
    </label>
  )
}
