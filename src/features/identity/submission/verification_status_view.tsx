import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { Button } from '../../../common/ui/buttons/button'
import { LottieView } from '../../../common/ui/lottie_view'
import type { FaceReply, Status } from '../check/identity_replies'
import { TextButton } from '../parts/text_button'
import './verification_status_view.css'
import { VerificationStatusState } from './verification_status_state'

export function VerificationOutcome({ reply }: { reply: FaceReply }) {
  const state = usePageState('ScreenVerificationStatus', page => new VerificationStatusState(page, reply))
  const { status, title, message, button, link } = state.shown
  return (
    <Page title="NID তথ্য সাবমিশন">
      <div class="verification-status">
        <Graphic status={status} />
        <h2>{title}</h2>
        <p>{message}</p>
        {button && <Button text={button} onClick={state.onButtonTap} />}
        {link && <TextButton text={link} onClick={state.onLinkButtonTap} />}
      </div>
    </Page>
  )
}

function Graphic({ status }: { status: Status }) {
  if (status === 'PENDING') return <AssetImage path="assets/images/nid/ic_general_info.svg" width={130} />
  const path = status === 'SUCCESS' ? 'assets/lottie/green_check.json' : 'assets/lottie/alert_icon.json'
  return <LottieView path={path} width={130} height={130} />
}
