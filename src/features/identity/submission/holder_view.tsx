import { useEffect } from 'preact/hooks'
import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { Button } from '../../../common/ui/buttons/button'
import { ButtonBar } from '../../../common/ui/buttons/button_bar'
import type { CardHolder } from '../check/identity_replies'
import { GreenBand } from '../parts/green_band'
import { LinearProgress } from '../parts/linear_progress'
import { HolderState } from './holder_state'
import './holder_view.css'

const rows: readonly [label: string, key: keyof CardHolder][] = [
  ['NID নাম্বার', 'nid_no'],
  ['নাম (English)', 'name_en'],
  ['নাম (বাংলা)', 'name_bn'],
  ['পিতার নাম', 'father_name'],
  ['মাতার নাম', 'mother_name'],
  ['জন্ম তারিখ', 'dob'],
  ['ঠিকানা', 'permanent_address'],
]

/** Shows the verified data of the card's holder. */
export function HolderData() {
  const state = usePageState('ScreenNidDetails', page => new HolderState(page))
  useEffect(() => {
    void state.getHolder()
  }, [state])
  const record = state.record.value
  return (
    <Page
      isText
      title="NID-এর তথ্য নিশ্চিত করুন"
      footer={
        record && (
          <ButtonBar>
            <Button text="এগিয়ে যান" onClick={state.leave} />
          </ButtonBar>
        )
      }
    >
      <div class="holder-view">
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
          </>
        ) : (
          <LinearProgress />
        )}
      </div>
    </Page>
  )
}
