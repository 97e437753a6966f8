import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { Button } from '../../../common/ui/buttons/button'
import { IconMenuButton } from '../../../common/ui/buttons/icon_menu'
import { LoadedView } from '../../../common/ui/loaded_view'
import { VideoViewSection } from '../../../common/ui/video_view_section'
import { videoKey } from '../store_menu'
import type { ChecklistStep } from './checklist_steps'
import './store_checklist_view.css'
import { StoreChecklistState } from './store_checklist_state'

export function StoreChecklistView() {
  const state = usePageState('WebStoreOnBoardView', page => new StoreChecklistState(page))
  return (
    <Page title="অনলাইন স্টোর সেটিংস" actions={<IconMenuButton entries={state.menuEntries} />}>
      <LoadedView of={state.settings}>
        {() => state.steps.value && <Checklist state={state} steps={state.steps.value} />}
      </LoadedView>
    </Page>
  )
}

function Checklist({ state, steps }: { state: StoreChecklistState; steps: readonly ChecklistStep[] }) {
  return (
    <div class="store-checklist">
      <VideoViewSection featureKey={videoKey} isProgressShown={false} />
      <ol>
        {steps.map(step => (
          <StepCard key={step.number} step={step} onPress={() => state.pressStep(step)} />
        ))}
      </ol>
      {steps.at(-1)?.isDone && (
        <button type="button" class="link-row store-checklist-dashboard" onClick={state.openDashboard}>
          <AssetImage path="assets/images/pos/online_dashboard.svg" width={32} />
          <span>ড্যাশবোর্ডে যান</span>
          <AssetImage path="assets/images/ic_arrow_grey.svg" color="var(--primary)" />
        </button>
      )}
    </div>
  )
}

function StepCard({ step, onPress }: { step: ChecklistStep; onPress: () => void }) {
  const { title, description, number, buttonText, isDone, isLocked } = step
  const stage = isLocked ? 'invisible' : isDone ? 'done' : 'current'
  return (
    <li class={`store-checklist-step ${stage}`} aria-current={stage === 'current' && 'step'}>
      <span class="store-checklist-marker">
        <AssetImage path={`assets/images/pos/${markers[stage]}.svg`} width={40} />
        {stage !== 'done' && <b>{number}</b>}
      </span>
      <div class="store-checklist-card">
        <h2>{title}</h2>
        <p>{description}</p>
        {!isDone && <Button text={buttonText} isIdle={isLocked} onClick={onPress} />}
      </div>
    </li>
  )
}

const markers = { invisible: 'grey_stoke_circle', done: 'step_check', current: 'green_stoke_circle' }
