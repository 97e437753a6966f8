import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { Button } from '../../../common/ui/buttons/button'
import { ButtonBar } from '../../../common/ui/buttons/button_bar'
import type { Card } from '../check/identity_replies'
import { GreenBand } from '../parts/green_band'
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

/** Shows the data that was read from the card, so that the owner can check it. */
export function CardData({ nid }: { nid: Card }) {
  const state = usePageState('ScreenVerifyNid', page => new CardDataState(page))
  return (
    <Page
      isText
      title="NID-এর তথ্য নিশ্চিত করুন"
      footer={
        <ButtonBar>
          <Button text="এগিয়ে যান" onClick={state.goOn} />
        </ButtonBar>
      }
    >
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
