/*
 * Shows the owner's account at the bank of the QR service, with its merchant ID, name and number.
 * Details passed to the page are used as they are, and otherwise the state loads them. The body
 * waits inside `LoadedView` until there are details, while the bar is drawn from the start.
 */
import { Page } from '../../../app/page'
import type { ScreenArguments } from '../../../app/screens'
import { usePageState } from '../../../app/use_page_state'
import { LoadedView } from '../../../common/ui/loaded_view'
import { NoticeBox } from '../../../common/ui/notices/notice_box'
import { InfoCard } from '../parts/info_card'
import { OneLineBar } from '../parts/one_line_bar'
import { SecureStrip } from '../parts/secure_strip'
import { AccountFacts } from './account_facts'
import { BankAccountState } from './bank_account_state'
import { openInformation } from './gateway_links'
import './bank_account_view.css'

/**
 * The passed details are renamed to `given`, because `details` below is the loader that wraps
 * them.
 */
export function BankAccount({ details: given }: ScreenArguments<'MtbDetailsView'>) {
  // The state is built from the details given when the page opens.
  const { details } = usePageState('MtbDetailsView', page => new BankAccountState(page, given))
  // The title stays empty until the details have arrived. Even then the account within them may be
  // missing: its three rows stay with empty values, and the notice with the branch is left out.
  return (
    <Page bar={<OneLineBar title={details.value.value?.details?.name_bn ?? ''} />}>
      <LoadedView of={details}>
        {({ details: account, payment_service_info_link }) => (
          <div class="bank-account-view">
            <AccountFacts
              facts={[
                {
                  icon: 'assets/images/paymentsystem/merchant_icon.svg',
                  label: 'মার্চেন্ট ID',
                  value: account?.mid,
                },
                {
                  icon: 'assets/images/paymentsystem/user_icon.svg',
                  label: 'অ্যাকাউন্ট নাম',
                  value: account?.name,
                },
                {
                  icon: 'assets/images/paymentsystem/bank_icon.svg',
                  label: 'অ্যাকাউন্ট নাম্বার',
                  value: account?.account_number,
                },
              ]}
            />
            {account?.branch_name && (
              <NoticeBox icon="assets/images/pos/warning.svg" message={account.branch_name} />
            )}
            <InfoCard
              text="পেমেন্ট সার্ভিস সম্পর্কিত তথ্য"
              onClick={() => openInformation(payment_service_info_link)}
            />
            <SecureStrip />
          </div>
        )}
      </LoadedView>
    </Page>
  )
}
