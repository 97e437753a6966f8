import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import type { NID } from '../check/ekyc_replies'
import { GreenBand } from '../parts/green_band'
import { JourneyFoot } from '../parts/journey_foot'
import './verify_nid_view.css'
import { VerifyNidState } from './verify_nid_state'

const fields: readonly [label: string, key: keyof NID][] = [
  ['নাম (English)', 'applicant_name_eng'],
  ['নাম (বাংলা)', 'applicant_name_ben'],
  ['পিতার নাম', 'father_name'],
  ['মাতার নাম', 'mother_name'],
  ['জাতীয় পরিচয়পত্রের নাম্বার', 'nid_no'],
  ['জন্ম তারিখ', 'dob'],
  ['ঠিকানা', 'address'],
]

/** What was read from the card, for the owner to compare. */
export function ScreenVerifyNid({ nid }: { nid: NID }) {
  const state = usePageState('ScreenVerifyNid', page => new VerifyNidState(page))
  return (
    <Page title="NID-এর তথ্য নিশ্চিত করুন" footer={<JourneyFoot onContinue={state.onContinueBtnClick} />}>
      <div class="verify-nid">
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
