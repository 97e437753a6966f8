import { SelectField } from '../../../../common/ui/form/select_field'
import { TextField } from '../../../../common/ui/form/text_field'
import type { WeightState } from './weight_state'
import './weight_unit_view.css'

export function WeightUnitView({ state, isWeightError }: { state: WeightState; isWeightError?: boolean }) {
  return (
    <div class="weight-unit">
      <TextField
        text={state.weight}
        label="ওজন*"
        hint="ওজনের পরিমাণ লিখুন"
        kind="measure"
        error={isWeightError ? 'ওজন ছাড়া অনলাইন স্টোরে পাবলিশ করা যাবে না।' : undefined}
        onChanged={state.weightTyped}
      />
      <SelectField
        label="ওজনের একক*"
        choices={state.units.value}
        chosen={state.weightUnit.value}
        onChoose={state.chooseUnit}
      />
    </div>
  )
}
