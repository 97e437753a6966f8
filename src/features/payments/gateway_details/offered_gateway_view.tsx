import { Page } from '../../../app/page'
import type { ScreenArguments } from '../../../app/screens'
import { usePageState } from '../../../app/use_page_state'
import { bengaliDigits } from '../../../common/formats/amounts'
import { Button } from '../../../common/ui/buttons/button'
import { NetworkImage } from '../../../common/ui/images/network_image'
import { NoticeBox } from '../../../common/ui/notices/notice_box'
import { ConfigureCard } from '../parts/configure_card'
import { InfoCard } from '../parts/info_card'
import { OneLineBar } from '../parts/one_line_bar'
import { SecureStrip } from '../parts/secure_strip'
import { openInformation } from './gateway_links'
import { OfferedGatewayState } from './offered_gateway_state'
import './offered_gateway_view.css'

/** Shows what a gateway offers, and the status of the owner's application to it. */
export function OfferedGateway(given: ScreenArguments<'MerchantDetailsView'>) {
  const state = usePageState('MerchantDetailsView', page => new OfferedGatewayState(page, given))
  const { details } = given
  return (
    <Page bar={<OneLineBar title={details.details?.name_bn ?? ''} />}>
      {details.banner && <NetworkImage url={details.banner} width="100%" height={180} />}
      <div class="offered-gateway-view">
        <section class="offered-gateway-view-steps">
          <h2>কিভাবে ব্যবহার করবেন?</h2>
          <ol>
            {details.faq.map((step, index) => (
              <li key={index}>
                <span>{bengaliDigits(String(index + 1))}</span>
                {step}
              </li>
            ))}
          </ol>
        </section>
        {state.disclaimer && <NoticeBox {...state.disclaimer} />}
        {state.canGoOn && (
          <Button text={state.isVerified ? 'কনফিগার করুন' : 'আবেদন করুন'} hasArrow onClick={state.goOn} />
        )}
        {state.canConfigure && (
          <ConfigureCard text="পেমেন্ট গেটওয়েতে একাউন্ট আছে?" link="কনফিগার করুন" onClick={state.configure} />
        )}
        <InfoCard text="কিভাবে ব্যবহার করবেন?" onClick={() => openInformation(details.how_to_use_link)} />
        <SecureStrip />
      </div>
    </Page>
  )
}
