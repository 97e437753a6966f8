/*
 * Draws the page of an activated gateway around one signal, the state's `isActive`. A click on the
 * switch only asks the state for a change. The switch, its label and the warning follow once the
 * signal changes. The other cards open the credentials or the information link, and neither
 * touches the signal.
 */
import { Page } from '../../../app/page'
import type { ScreenArguments } from '../../../app/screens'
import { usePageState } from '../../../app/use_page_state'
import { NoticeBox } from '../../../common/ui/notices/notice_box'
import { ConfigureCard } from '../parts/configure_card'
import { InfoCard } from '../parts/info_card'
import { OneLineBar } from '../parts/one_line_bar'
import { SecureStrip } from '../parts/secure_strip'
import { AccountFacts } from './account_facts'
import { ActiveGatewayState } from './active_gateway_state'
import { openInformation } from './gateway_links'
import './active_gateway_view.css'

/** Shows an activated gateway with the switch that turns it on and off. */
export function ActiveGateway({ details, type }: ScreenArguments<'MerchantAfterActivatedDetailsView'>) {
  // The state belongs to the page and gets its handle, because updating the credentials may close
  // the page.
  const state = usePageState(
    'MerchantAfterActivatedDetailsView',
    page => new ActiveGatewayState(page, details, type),
  )
  // Reading the signal's value while rendering subscribes the component, so the page redraws when
  // the state sets it. The first value comes from the passed details: a `pgw_status` of 1 shows
  // the switch on, and any other value shows it off with the warning.
  const isActive = state.isActive.value
  return (
    <Page bar={<OneLineBar title={details.details?.name_bn ?? ''} />}>
      <div class="active-gateway-view">
        <AccountFacts
          facts={[
            {
              icon: 'assets/images/paymentsystem/merchant_icon.svg',
              label: 'মার্চেন্ট ID',
              value: details.pgw_merchant_id,
            },
          ]}
        />
        <button
          type="button"
          role="switch"
          aria-checked={isActive}
          class="white-card active-gateway-view-switch"
          onClick={state.toggle}
        >
          <span>
            পেমেন্ট সার্ভিস
            <b>{isActive ? 'সক্রিয়' : 'নিষ্ক্রিয়'}</b>
          </span>
        </button>
        {!isActive && (
          <NoticeBox
            icon="assets/images/paymentsystem/warning_yellow.svg"
            message="নিষ্ক্রিয় থাকা অবস্থায় ডিজিটাল উপায়ে টাকা গ্রহণ করা যাবে না।"
          />
        )}
        <ConfigureCard
          text="আইডি/পাসওয়ার্ড পরিবর্তন হলে আপডেট করুন।"
          link="আপডেট করুন"
          onClick={state.updateCredentials}
        />
        <InfoCard
          text="পেমেন্ট সার্ভিস সম্পর্কিত তথ্য"
          onClick={() => openInformation(details.payment_service_info_link)}
        />
        <SecureStrip />
      </div>
    </Page>
  )
}
