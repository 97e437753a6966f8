import { Page } from '../../../app/page'
import type { ScreenArguments } from '../../../app/screens'
import { usePageState } from '../../../app/use_page_state'
import { PageButton } from '../../../common/ui/buttons/page_button'
import { TextField } from '../../../common/ui/form/text_field'
import { NoticeBox } from '../../../common/ui/notices/notice_box'
import { FactFields, FactSection, Facts } from '../fact_section'
import { PickupAreaFields } from '../pickup_area/pickup_area_fields'
import { BookingFormState } from './booking_form_state'
import { ParcelView } from './parcel_view'

export function BookingFormView({ booking }: ScreenArguments<'DeliveryInfoEditMainView'>) {
  const information = booking.information.value.value!
  const { pickup, customer } = information
  const { form, area, save } = usePageState(
    'DeliveryInfoEditMainView',
    page => new BookingFormState(page, booking, information),
  )
  return (
    <Page title=" ডেলিভারি তথ্য দিন" footer={<PageButton label="আপডেট করুন" onClick={save} />}>
      <ParcelView of={information} />
      <FactSection title="ডেলিভারি তথ্য">
        <FactFields>
          <TextField
            form={form}
            label="কাস্টমারের নাম *"
            hint="কাস্টমারের নাম লিখুন"
            initialText={customer.name}
            onSave={name => booking.correct('customer', { name })}
          />
          <TextField
            form={form}
            label="কাস্টমারের ঠিকানা *"
            hint="কাস্টমারের ঠিকানা লিখুন"
            initialText={customer.full_address}
            onSave={full_address => booking.correct('customer', { full_address })}
          />
        </FactFields>
        <Facts
          of={[
            ['ফোন নাম্বার ', customer.number],
            ['ডেলিভারি জেলা', customer.zilla],
            ['ডেলিভারি থানা', customer.thana],
          ]}
        />
      </FactSection>
      <FactSection title="পিকআপ তথ্য">
        <FactFields>
          <TextField
            form={form}
            label="মার্চেন্ট এর নাম"
            hint="মার্চেন্ট এর নাম লিখুন"
            initialText={pickup.merchant_name}
            onSave={merchant_name => booking.correct('pickup', { merchant_name })}
          />
          <TextField
            form={form}
            label="মোবাইল নাম্বার"
            hint="মোবাইল নাম্বার লিখুন"
            initialText={pickup.mobile}
            kind="phone"
            onSave={mobile => booking.correct('pickup', { mobile })}
          />
          <TextField
            form={form}
            label="সম্পূর্ণ ঠিকানা"
            hint="সম্পূর্ণ ঠিকানা লিখুন"
            initialText={pickup.full_address}
            onSave={full_address => booking.correct('pickup', { full_address })}
          />
          <PickupAreaFields form={form} area={area} />
          <NoticeBox
            icon="assets/images/stock_warning.svg"
            message="পিকাপ জেলা ও থানা পরিবর্তন করলে ডেলিভারি চার্জ পরিবর্তিত হতে পারে।"
          />
        </FactFields>
      </FactSection>
    </Page>
  )
}
