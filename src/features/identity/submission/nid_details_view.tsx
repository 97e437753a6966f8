import { useEffect } from 'preact/hooks'
import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import type { NIDData } from '../check/ekyc_replies'
import { ButtonBuilder } from '../parts/button_builder'
import { GreenBand } from '../parts/green_band'
import { LinearProgress } from '../parts/linear_progress'
import { NidDetailsState } from './nid_details_state'
import './nid_details_view.css'

const rows: readonly [label: string, key: keyof NIDData][] = [
  ['NID নাম্বার', 'nid_no'],
  ['নাম (English)', 'name_en'],
  ['নাম (বাংলা)', 'name_bn'],
  ['পিতার নাম', 'father_name'],
  ['মাতার নাম', 'mother_name'],
  ['জন্ম তারিখ', 'dob'],
  ['ঠিকানা', 'permanent_address'],
]

/** The verified data of the card's holder. */
export function ScreenNidDetails() {
  const state = usePageState('ScreenNidDetails', page => new NidDetailsState(page))
  useEffect(() => {
    state.getNidECData()
  }, [state])
  const record = state.record.value
  return (
    <Page title="NID-এর তথ্য নিশ্চিত করুন">
      <div class="nid-details">
        {record ? (
          <>
            <GreenBand title="যাচাইকৃত NID তথ্য" />
            <dl>
              {rows.map(([label, key]) => (
                <div key={key}>
                  <dt>{label}</dt>
                  <dd>{record[key]}</dd>
                </div>
              ))}
            </dl>
            <ButtonBuilder text="এগিয়ে যান" onClick={state.leave} />
          </>
        ) : (
          <LinearProgress />
        )}
      </div>
    </Page>
  )
}
