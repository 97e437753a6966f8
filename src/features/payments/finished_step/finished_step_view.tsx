import { useEffect } from 'preact/hooks'
import { Page } from '../../../app/page'
import type { Handle } from '../../../app/page_stack'
import { usePage } from '../../../app/page_stack_view'
import { AssetImage } from '../../../assets/asset_image'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { Button } from '../../../common/ui/buttons/button'
import { LottieView } from '../../../common/ui/lottie_view'
import { closeModule } from '../../../platform/method_channel'
import { OneLineBar } from '../parts/one_line_bar'
import './finished_step_view.css'
import type { FinishedStep } from './finished_step'

const steps = ['NID ভেরিফিকেশন আবেদন', 'তথ্য প্রদান', 'আবেদন']

/** Shows which steps are done and which remain. */
export function FinishedStepPage({ model }: { model: FinishedStep }) {
  const page = usePage('ScreenApplicationCompletion')
  useEffect(() => void tellHost(page), [page])
  return (
    <Page bar={<OneLineBar title={model.stepTitle} />}>
      <div class="finished-step">
        <LottieView path="assets/lottie_files/green_checkmark.json" width={180} height={180} />
        <h2>{model.title}</h2>
        <p class="finished-step-body">{model.body}</p>
        <div class="finished-step-steps">
          <p>{model.remainingSteps}</p>
          <ol>
            {steps.map((label, index) => (
              <li key={label} class={index < model.step ? 'finished-step-done' : undefined}>
                <span class="finished-step-marker">
                  {index < model.step && <AssetImage path="assets/icons/check.svg" width={14} color="#fff" />}
                </span>
                {label}
              </li>
            ))}
          </ol>
        </div>
        <Button text="এগিয়ে যান" hasArrow onClick={() => model.next(page)} />
      </div>
    </Page>
  )
}

/**
 * Has the host update its copy of the owner's payment status, on which the next step depends. If the host
 * can't, the module closes, unless the owner has already opened the next page.
 */
async function tellHost(page: Handle) {
  const answer = await new PlatformConnection().getData('update_payment_setting_status')
  if (answer === undefined && page.isOnTop) await closeModule()
}
