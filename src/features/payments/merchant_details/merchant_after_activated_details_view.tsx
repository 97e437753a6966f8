import { useState } from 'preact/hooks'
import { Page } from '../../../app/page'
import type { ScreenArguments } from '../../../app/screens'
import { CustomAppBar } from '../../../common/ui/custom_app_bar'
import { WarningView } from '../../../common/ui/notices/warning_view'
import { ConfigureCard } from '../parts/configure_card'
import { CustomSecureBottomView } from '../parts/custom_secure_bottom_view'
import { InfoCard } from '../parts/info_card'
import { AccountFacts } from './account_facts'
import { goToConfigure, navigateToOnlineInfo } from './gateway_ways'
import { MerchantAfterActivatedDetailsState } from './merchant_after_activated_details_state'
import './merchant_after_activated_details_view.css'

/** A gateway in use, with the switch that turns it on and off. */
export function MerchantAfterActivatedDetailsView({
  details,
}: ScreenArguments<'MerchantAfterActivatedDetailsView'>) {
  const [state] = useState(() => new MerchantAfterActivatedDetailsState(details))
  const isActive = state.isActive.value
  return (
    <Page bar={<CustomAppBar title={details.details?.name_bn ?? ''} />}>
      <div class="merchant-after-activated-details-view">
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
          class="merchant-after-activated-details-view-switch"
          onClick={state.toggle}
        >
          <span>
            পেমেন্ট সার্ভিস
            <b>{isActive ? 'সক্রিয়' : 'নিষ্ক্রিয়'}</b>
          </span>
        </button>
        {!isActive && (
          <WarningView
            icon="assets/images/paymentsystem/warning_yellow.svg"
            message="নিষ্ক্রিয় থাকা অবস্থায় ডিজিটাল উপায়ে টাকা গ্রহণ করা যাবে না।"
          />
        )}
        <ConfigureCard
          text="আইডি/পাসওয়ার্ড পরিবর্তন হলে আপডেট করুন।"
          link="আপডেট করুন"
          onClick={() => goToConfigure(details)}
        />
        <InfoCard
          text="পেমেন্ট সার্ভিস সম্পর্কিত তথ্য"
          onClick={() => navigateToOnlineInfo(details.payment_service_info_link)}
        />
        <CustomSecureBottomView />
      </div>
    </Page>
  )
}
