import { Page } from '../../../app/page'
import type { ScreenArguments } from '../../../app/screens'
import { usePageState } from '../../../app/use_page_state'
import { PageButton } from '../../../common/ui/buttons/page_button'
import { EditAction } from '../edit_action'
import { FactSection, Facts } from '../fact_section'
import { RegistrationPreviewState } from './registration_preview_state'

/** Shows the registration once more before it is sent to the courier. */
export function RegistrationPreviewView({ shop, register }: ScreenArguments<'DeliveryRegPreviewPage'>) {
  const state = usePageState('DeliveryRegPreviewPage', page => new RegistrationPreviewState(page, register))
  const isBank = shop.accountType === 'bank'
  return (
    <Page
      isText
      title="ডেলিভারি রেজিস্ট্রেশন"
      actions={<EditAction onClick={state.edit} />}
      footer={<PageButton label="নিশ্চিত করুন" onClick={state.register} />}
    >
      <FactSection title="পেমেন্ট মেথড">
        <Facts
          of={[
            ...(isBank
              ? ([
                  ['ব্যাংকের নাম', shop.bankName],
                  ['ব্রাঞ্চের নাম', shop.branchName],
                ] as const)
              : ([['পেমেন্ট মাধ্যম', shop.paymentMethod]] as const)),
            ['একাউন্ট ধারকের নাম', shop.accountName],
            ['একাউন্ট নাম্বার', shop.accountNumber],
            ...(isBank ? ([['রাউটিং  নাম্বার', shop.routingNumber]] as const) : []),
          ]}
        />
      </FactSection>
      <FactSection title="প্রোফাইলের তথ্য">
        <Facts
          of={[
            ['মার্চেন্ট এর নাম ', shop.merchantName],
            ['মোবাইল নাম্বার', shop.merchantMobile],
            ['পণ্যের ধরন', shop.businessType],
            ['সম্পূর্ণ ঠিকানা', shop.address],
            ['পিকাপ জেলা', shop.district],
            ['পিকাপ থানা ', shop.thana],
          ]}
        />
      </FactSection>
    </Page>
  )
}
