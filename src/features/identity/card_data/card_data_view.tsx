import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import type { Card } from '../check/identity_replies'
import { GreenBand } from '../parts/green_band'
import { JourneyFoot } from '../parts/journey_foot'
import './card_data_view.css'
import { CardDataState } from './card_data_state'

const fields: readonly [label: string, key: keyof Card][] = [
  ['নাম (English)', 'applicant_name_eng'],
  ['নাম (বাংলা)', 'applicant_name_ben'],
  ['পিতার নাম', 'father_name'],
  ['মাতার নাম', 'mother_name'],
  ['জাতীয় পরিচয়পত্রের নাম্বার', 'nid_no'],
  ['জন্ম তারিখ', 'dob'],
  ['ঠিকানা', 'address'],
]

/** What was read from the card, for the owner to compare. */
export function CardData({ nid }: { nid: Card }) {
  const state = usePageState('ScreenVerifyNid', page => new CardDataState(page))
  return (
    <Page title="NID-এর তথ্য নিশ্চিত করুন" footer={<JourneyFoot onContinue={state.goOn} />}>
      <div class="card-data">
        <GreenBand title="NID তথ্য যাচাই করুন" />
        <dl>
          {fields.map(([label, key]) => (
            <div key={key}>
              <dt>{label}</dt>
              <dd>{nid[key]}</dd>
            </div>
          ))}
        </dl>
      </div>
    </Page>
  )
}
