import { useEffect, useRef } from 'preact/hooks'
import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { PageButton } from '../../../common/ui/buttons/page_button'
import { RadioChoice } from '../../../common/ui/form/radio_choice'
import { SelectField } from '../../../common/ui/form/select_field'
import { TextField } from '../../../common/ui/form/text_field'
import { LoadedView } from '../../../common/ui/loaded_view'
import { NoticeBox } from '../../../common/ui/notices/notice_box'
import type { RegistrationInfo } from '../data/registration'
import { FactFields, FactSection } from '../fact_section'
import { PickupAreaFields } from '../pickup_area/pickup_area_fields'
import { RegistrationState } from './registration_state'

export function RegistrationView() {
  const state = usePageState('DeliveryRegistrationView', page => new RegistrationState(page))
  return (
    <Page
      title="ডেলিভারি রেজিস্ট্রেশন"
      footer={state.info.value.value && <PageButton label="এগিয়ে যান" onClick={state.openPreview} />}
    >
      <LoadedView of={state.info}>
        {info => (
          <>
            <PaymentSection state={state} info={info} />
            <ProfileSection state={state} info={info} />
          </>
        )}
      </LoadedView>
    </Page>
  )
}

interface SectionProps {
  state: RegistrationState
  info: Partial<RegistrationInfo>
}

function PaymentSection({ state, info }: SectionProps) {
  return (
    <FactSection title="পেমেন্ট মেথড">
      <FactFields>
        <RadioChoice
          form={state.form}
          label="একাউন্টের ধরন"
          name="delivery-account-type"
          choices={accountTypes}
          chosen={state.accountType}
        />
        {state.accountType.value === 'mobile' ? (
          <SelectField
            form={state.form}
            label="পেমেন্ট মাধ্যম নির্বাচন করুন*"
            choices={state.providers.value.map(key => ({ key, label: key }))}
            chosen={state.provider.value}
            onChoose={state.chooseProvider}
          />
        ) : (
          <>
            <RequiredText state={state} entry="bankName" text={state.bank.name} name="ব্যাংকের নাম" />
            <RequiredText state={state} entry="branchName" text={state.bank.branch} name="ব্রাঞ্চের নাম" />
            <RequiredText
              state={state}
              entry="routingNumber"
              text={state.bank.routingNumber}
              name="রাউটিং নাম্বার"
              kind="digits"
            />
          </>
        )}
        <RequiredText
          state={state}
          entry="accountName"
          name="একাউন্টের ধারকের নাম"
          initialText={info.contact_name}
        />
        <RequiredText state={state} entry="accountNumber" name="একাউন্ট নাম্বার" kind="digits" />
        <NoticeBox
          icon="assets/images/pos/info.svg"
          message="আপনার ব্যাংকের প্রদানকৃত তথ্যাবলি আমাদের কাছে সুরক্ষিত থাকবে। ব্যাংকিং তথ্যগুলো যাচাই করে দিন"
          look="advice"
        />
      </FactFields>
    </FactSection>
  )
}

function ProfileSection({ state, info }: SectionProps) {
  return (
    <FactSection title="প্রোফাইলের তথ্য">
      <FactFields>
        <RequiredText
          state={state}
          entry="merchantName"
          name="মার্চেন্ট এর নাম"
          initialText={info.merchant_name}
        />
        <MobileNumber state={state} />
        <RequiredText state={state} entry="businessType" name="পণ্যের ধরন" initialText={info.business_type} />
        <RequiredText state={state} entry="address" name="সম্পূর্ণ ঠিকানা" initialText={info.address} />
        <PickupAreaFields form={state.form} area={state.area} />
      </FactFields>
    </FactSection>
  )
}

/** Shows the field for the phone number. It scrolls into view when the courier has refused the number. */
function MobileNumber({ state }: { state: RegistrationState }) {
  const place = useRef<HTMLDivElement>(null)
  const error = state.mobileError.value
  useEffect(() => {
    if (error) place.current?.scrollIntoView({ block: 'center' })
  }, [error])
  return (
    <div ref={place}>
      <RequiredText
        state={state}
        entry="merchantMobile"
        name="মোবাইল নাম্বার"
        text={state.mobile}
        kind="phone"
        validationType="phoneNumber"
        error={error}
      />
    </div>
  )
}

const accountTypes = [
  ['mobile', 'মোবাইল ব্যাংকিং'],
  ['bank', 'ব্যাংক একাউন্ট'],
] as const

type TextEntry = Exclude<keyof RegistrationState['shop'], 'accountType' | 'paymentMethod'>

interface RequiredTextProps
  extends Pick<
    Parameters<typeof TextField>[0],
    'text' | 'initialText' | 'kind' | 'validationType' | 'error'
  > {
  state: RegistrationState
  entry: TextEntry
  name: string
}

function RequiredText({ state, entry, name, ...more }: RequiredTextProps) {
  return (
    <TextField
      form={state.form}
      label={`${name}*`}
      hint={`${name} লিখুন`}
      isMandatory
      errorText={`${name} আবশ্যক`}
      onSave={text => {
        state.shop[entry] = text
      }}
      {...more}
    />
  )
}
