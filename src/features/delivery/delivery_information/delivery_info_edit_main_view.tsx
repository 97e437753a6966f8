import { Page } from '../../../app/page'
import type { ScreenArguments } from '../../../app/screens'
import { usePageState } from '../../../app/use_page_state'
import { BottomSaveButton } from '../../../common/ui/buttons/bottom_save_button'
import { CustomFormWidget } from '../../../common/ui/form/custom_form_widget'
import { WarningView } from '../../../common/ui/notices/warning_view'
import { FactFields, FactSection, Facts } from '../fact_section'
import { PickupAreaFields } from '../pickup_area/pickup_area_fields'
import { DeliveryInfoEditState } from './delivery_info_edit_state'
import { ProductInfoView } from './product_info_view'

export function DeliveryInfoEditMainView({ booking }: ScreenArguments<'DeliveryInfoEditMainView'>) {
  const information = booking.information.value.value!
  const { pickup, customer } = information
  const { form, area, save } = usePageState(
    'DeliveryInfoEditMainView',
    () => new DeliveryInfoEditState(booking, information),
  )
  return (
    <Page
      title=" ডেলিভারি তথ্য দিন"
      footer={<BottomSaveButton label="আপডেট করুন" takesEveryTap onClick={save} />}
    >
      <ProductInfoView of={information} />
      <FactSection title="ডেলিভারি তথ্য">
        <FactFields>
          <CustomFormWidget
            form={form}
            label="কাস্টমারের নাম *"
            hint="কাস্টমারের নাম লিখুন"
            initialValue={customer.name}
            variableValue={name => booking.correct('customer', { name })}
          />
          <CustomFormWidget
            form={form}
            label="কাস্টমারের ঠিকানা *"
            hint="কাস্টমারের ঠিকানা লিখুন"
            initialValue={customer.full_address}
            variableValue={full_address => booking.correct('customer', { full_address })}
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
          <CustomFormWidget
            form={form}
            label="মার্চেন্ট এর নাম"
            hint="মার্চেন্ট এর নাম লিখুন"
            initialValue={pickup.merchant_name}
            variableValue={merchant_name => booking.correct('pickup', { merchant_name })}
          />
          <CustomFormWidget
            form={form}
            label="মোবাইল নাম্বার"
            hint="মোবাইল নাম্বার লিখুন"
            initialValue={pickup.mobile}
            variableValue={mobile => booking.correct('pickup', { mobile })}
          />
          <CustomFormWidget
            form={form}
            label="সম্পূর্ণ ঠিকানা"
            hint="সম্পূর্ণ ঠিকানা লিখুন"
            initialValue={pickup.full_address}
            variableValue={full_address => booking.correct('pickup', { full_address })}
          />
          <PickupAreaFields form={form} area={area} />
          <WarningView
            icon="assets/images/stock_warning.svg"
            message="পিকাপ জেলা ও থানা পরিবর্তন করলে ডেলিভারি চার্জ পরিবর্তিত হতে পারে।"
            dash={8}
          />
        </FactFields>
      </FactSection>
    </Page>
  )
}
