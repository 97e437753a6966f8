import { CustomFormWidget } from '../../../common/ui/form/custom_form_widget'
import type { FieldForm } from '../../../common/ui/form/field_form'
import type { PickupArea } from './pickup_area'
import './pickup_area_fields.css'

interface PickupAreaFieldsProps {
  form: FieldForm
  area: PickupArea
  onThana?: () => void
}

export function PickupAreaFields({ form, area, onThana = area.pickThana }: PickupAreaFieldsProps) {
  return (
    <div class="pickup-area-fields">
      <CustomFormWidget
        form={form}
        controller={area.district}
        label="পিকাপ জেলা*"
        hint="সিলেক্ট করুন"
        isDropDown
        navigationMethod={area.pickDistrict}
        isMandatory
        errorText="পিকাপ জেলা আবশ্যক"
      />
      <CustomFormWidget
        form={form}
        controller={area.thana}
        label="পিকাপ থানা*"
        hint="সিলেক্ট করুন"
        isDropDown
        navigationMethod={onThana}
        isMandatory
        errorText="পিকাপ থানা আবশ্যক"
      />
    </div>
  )
}
