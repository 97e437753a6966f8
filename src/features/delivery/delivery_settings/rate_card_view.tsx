import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { bengaliDigits, takaAsGiven } from '../../../common/formats/amounts'
import { LoadedView } from '../../../common/ui/loaded_view'
import { NoticeBox } from '../../../common/ui/notices/notice_box'
import { EmptyView } from '../../../common/ui/page_states/empty_view'
import type { RateCard } from '../data/delivery_replies'
import { RateCardState } from './rate_card_state'
import './rate_card_view.css'

/** Shows the courier's charges for a parcel. */
export function RateCardView() {
  const state = usePageState('PaperFlyChargesView', page => new RateCardState(page))
  return (
    <Page title="পেপারফ্লাই বর্তমান চার্জ">
      <LoadedView of={state.rateCard}>
        {rateCard =>
          rateCard ? (
            <Charges rateCard={rateCard} onTerms={state.launchURL} />
          ) : (
            <EmptyView image="assets/images/empty_box.png" message=" তথ্য নেই!" subMessage="" />
          )
        }
      </LoadedView>
    </Page>
  )
}

function Charges({ rateCard, onTerms }: { rateCard: RateCard; onTerms: () => void }) {
  return (
    <div class="rate-card">
      <Zone title="সিটির ভেতরে ডেলিভারি চার্জ" charges={rateCard.inside_city} />
      <Zone title="সিটির বাইরে ডেলিভারি চার্জ" charges={rateCard.outside_city} />
      {rateCard.note && <NoticeBox icon="assets/images/pos/warning.svg" message={rateCard.note} />}
      <button type="button" onClick={onTerms}>
        ডেলিভারি শর্তাবলি দেখুন
      </button>
    </div>
  )
}

function Zone({ title, charges }: { title: string; charges: RateCard['inside_city'] }) {
  return (
    <section>
      <h2>{title}</h2>
      <dl>
        <dt>০-১ কেজি</dt>
        <dd>{charge(charges?.minimum)}</dd>
        <dt>১ কেজির পর প্রতি কেজি</dt>
        <dd>{charge(charges?.kg_wise)}</dd>
      </dl>
    </section>
  )
}

function charge(amount: string | undefined) {
  return amount && bengaliDigits(takaAsGiven(amount))
}
