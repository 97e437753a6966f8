import type { FieldForm } from '../../../common/ui/form/field_form'
import { TextField } from '../../../common/ui/form/text_field'
import type { PickupArea } from './pickup_area'
import './pickup_area_fields.css'

interface PickupAreaFieldsProps {
  form: FieldForm
  area: PickupArea
}

export function PickupAreaFields({ form, area }: PickupAreaFieldsProps) {
  return (
    <div class="pickup-area-fields">
      <TextField
        form={form}
        text={area.district}
        label="পিকাপ জেলা*"
        hint="সিলেক্ট করুন"
        onPick={area.pickDistrict}
        isMandatory
        errorText="পিকাপ জেলা আবশ্যক"
      />
      <TextField
        form={form}
        text={area.thana}
        label="পিকাপ থানা*"
        hint="সিলেক্ট করুন"
        onPick={area.pickThana}
        isMandatory
        errorText="পিকাপ থানা আবশ্যক"
      />
    </div>
  )
}
