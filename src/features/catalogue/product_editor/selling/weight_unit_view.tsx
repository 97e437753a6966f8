import type { FieldForm } from '../../../../common/ui/form/field_form'
import { SelectField } from '../../../../common/ui/form/select_field'
import { TextField } from '../../../../common/ui/form/text_field'
import type { WeightState } from './weight_state'
import './weight_unit_view.css'

interface WeightUnitViewProps {
  state: WeightState
  form: FieldForm
  /** Shown below an empty field. If this text is undefined, the page shows a message instead. */
  errorText?: string
}

export function WeightUnitView({ state, form, errorText }: WeightUnitViewProps) {
  return (
    <div class="weight-unit">
      <TextField
        form={form}
        text={state.weight}
        label="ওজন*"
        hint="ওজনের পরিমাণ লিখুন"
        kind="measure"
        isMandatory={errorText !== undefined}
        errorText={errorText}
        onChanged={state.weightTyped}
      />
      <SelectField
        form={form}
        label="ওজনের একক*"
        choices={state.units.value}
        chosen={state.weightUnit.value}
        onChoose={state.chooseUnit}
      />
    </div>
  )
}
