import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { Button } from '../../../common/ui/buttons/button'
import { IconMenuButton } from '../../../common/ui/buttons/icon_menu'
import { ColorUtils } from '../../../common/ui/colors'
import { LoadedView } from '../../../common/ui/loaded_view'
import { VideoViewSection } from '../../../common/ui/video_view_section'
import { videoKey } from '../store_menu'
import type { OnBoardStep } from './on_board_steps'
import './web_store_on_board_view.css'
import { WebStoreOnBoardState } from './web_store_on_board_state'

export function WebStoreOnBoardView() {
  const state = usePageState('WebStoreOnBoardView', page => new WebStoreOnBoardState(page))
  return (
    <Page title="অনলাইন স্টোর সেটিংস" actions={<IconMenuButton entries={state.menuEntries} />}>
      <LoadedView of={state.settings}>
        {() => state.steps.value && <Checklist state={state} steps={state.steps.value} />}
      </LoadedView>
    </Page>
  )
}

function Checklist({ state, steps }: { state: WebStoreOnBoardState; steps: readonly OnBoardStep[] }) {
  return (
    <div class="web-store-on-board">
      <VideoViewSection featureKey={videoKey} isProgressShown={false} />
      <ol>
        {steps.map(step => (
          <StepCard key={step.number} step={step} onPress={() => state.pressStep(step)} />
        ))}
      </ol>
      {steps.at(-1)?.isDone && (
        <button type="button" class="web-store-on-board-dashboard" onClick={state.openDashboard}>
          <AssetImage path="assets/images/pos/online_dashboard.svg" width={32} />
          <span>ড্যাশবোর্ডে যান</span>
          <AssetImage path="assets/images/ic_arrow_grey.svg" color={ColorUtils.primary} />
        </button>
      )}
    </div>
  )
}

function StepCard({ step, onPress }: { step: OnBoardStep; onPress: () => void }) {
  const { title, description, number, buttonText, isDone, isInvisible } = step
  const stage = isInvisible ? 'invisible' : isDone ? 'done' : 'current'
  return (
    <li class={`web-store-on-board-step ${stage}`} aria-current={stage === 'current' && 'step'}>
      <span class="web-store-on-board-marker">
        <AssetImage path={`assets/images/pos/${markers[stage]}.svg`} width={40} />
        {stage !== 'done' && <b>{number}</b>}
      </span>
      <div class="web-store-on-board-card">
        <h2>{title}</h2>
        <p>{description}</p>
        {!isDone && <Button text={buttonText} isIdle={isInvisible} onClick={onPress} />}
      </div>
    </li>
  )
}

const markers = { invisible: 'grey_stoke_circle', done: 'step_check', current: 'green_stoke_circle' }
