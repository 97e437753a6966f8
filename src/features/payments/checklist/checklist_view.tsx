import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { PageButton } from '../../../common/ui/buttons/page_button'
import { ListShimmer } from '../../../common/ui/list_shimmer'
import { LoadedView } from '../../../common/ui/loaded_view'
import { DashedBorder } from '../../../common/ui/notices/dashed_border'
import type { Checklist, SectionProgress } from '../data/application_repository'
import { OneLineBar } from '../parts/one_line_bar'
import { PercentRing } from '../parts/percent_ring'
import { SecureStrip } from '../parts/secure_strip'
import { type ChecklistArguments, ChecklistState, isComplete } from './checklist_state'
import './checklist_view.css'

/** Lists the sections of an application with their progress. The button below them sends the application. */
export function ApplicationChecklist({ gatewayKey, fromBusinessProfile, lastSection }: ChecklistArguments) {
  const state = usePageState(
    'ScreenProvideInfoList',
    page => new ChecklistState(page, gatewayKey, lastSection),
  )
  const applyBar = <PageButton label="আবেদন করুন" enabled={state.canApply.value} onClick={state.apply} />
  return (
    <Page bar={<OneLineBar title="তথ্য প্রদান" />} footer={!fromBusinessProfile && applyBar}>
      <LoadedView of={state.checklist} placeholder={<ListShimmer type="transaction" count={3} />}>
        {checklist => (
          <div class="checklist-view">
            {checklist.can_apply === 1 ? <ReadyBanner {...checklist} /> : <ProgressBanner {...checklist} />}
            {checklist.categories.map(category => (
              <ChecklistRow
                key={category.category_code}
                category={category}
                onClick={() => state.open(category)}
              />
            ))}
            <SecureStrip />
          </div>
        )}
      </LoadedView>
    </Page>
  )
}

function ProgressBanner({ message, overall_completion: { en, bn } = { en: 0, bn: '' } }: Checklist) {
  return (
    <div class="checklist-view-progress">
      <p>{message?.incomplete_message}</p>
      <b>{bn}%</b>
      <progress max={100} value={en} />
    </div>
  )
}

function ReadyBanner({ message }: Checklist) {
  return (
    <div class="checklist-view-ready">
      <DashedBorder color="var(--primary)" radius={8} dash={2} gap={3} />
      <AssetImage path="assets/images/paymentsystem/verified.svg" width={32} />
      <p>{message?.completed_message}</p>
    </div>
  )
}

function ChecklistRow({ category, onClick }: { category: SectionProgress; onClick: () => void }) {
  const { title, completion_percentage: { en, bn } = { en: 0, bn: '' } } = category
  const isDone = isComplete(category)
  return (
    <button
      type="button"
      class={`white-card link-row checklist-view-row ${isDone ? 'done' : ''}`}
      onClick={onClick}
    >
      {isDone ? (
        <AssetImage path="assets/images/paymentsystem/completed.svg" width="3.25rem" />
      ) : (
        <PercentRing percent={en} text={`${bn}%`} />
      )}
      <b>{title}</b>
      <span class="checklist-view-arrow">
        <AssetImage path="assets/icons/arrow_forward.svg" width={20} />
      </span>
    </button>
  )
}
