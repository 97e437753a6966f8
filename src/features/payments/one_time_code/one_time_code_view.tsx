import { useEffect } from 'preact/hooks'
import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { Button } from '../../../common/ui/buttons/button'
import { ButtonBar } from '../../../common/ui/buttons/button_bar'
import { DashedBorder } from '../../../common/ui/notices/dashed_border'
import { OneLineBar } from '../parts/one_line_bar'
import { CodeField } from './code_field'
import { codeLength, OneTimeCodeState } from './one_time_code_state'
import './one_time_code_view.css'

/** Lets the owner confirm the application with the code that the bank has sent. */
export function OneTimeCode({ gatewayKey }: { gatewayKey: string }) {
  const state = usePageState('PinCodeVerificationScreen', page => new OneTimeCodeState(page, gatewayKey))
  useEffect(() => void state.resend(), [state])
  return (
    <Page
      bar={<OneLineBar title="ও টি পি দিন" />}
      footer={
        <ButtonBar>
          <Button text="ভেরিফাই করুন" isIdle={state.code.value.length < codeLength} onClick={state.verify} />
        </ButtonBar>
      }
    >
      <div class="one-time-code">
        <AssetImage path="assets/images/paymentsystem/iv_otp.svg" width={140} />
        <h2>৬ ডিজিটের ও টি পি দিন</h2>
        <p class="one-time-code-sent" style={{ visibility: state.isSent.value ? 'visible' : 'hidden' }}>
          {`আপনার মোবাইলে ${state.mobileNumber.value} MTB থেকে পাঠানো ৬ ডিজিটের কোডটি লিখুন`}
        </p>
        <CodeField code={state.code} refusals={state.refusals} onInput={state.enter} />
        <p class="one-time-code-error" role="alert">
          {state.refusals.value > 0 && 'আপনি ভুল ও টি পি দিয়েছেন'}
        </p>
        <p
          class="one-time-code-resend"
          style={{ visibility: state.resendLabel.value ? 'visible' : 'hidden' }}
        >
          ও টি পি কোড পাননি?
          <button type="button" onClick={state.resend}>
            {state.resendLabel}
          </button>
        </p>
        <div class="one-time-code-safe">
          <DashedBorder color="var(--gold-ee)" radius={5} dash={4} gap={2} />
          <AssetImage path="assets/images/paymentsystem/lockk.svg" width={32} />
          <p>আপনার টাকা সুরক্ষিত রাখার জন্যেই আমরা প্রতি ২৪ ঘণ্টায় একবার ভেরিফাই করে থাকি।</p>
        </div>
      </div>
    </Page>
  )
}
