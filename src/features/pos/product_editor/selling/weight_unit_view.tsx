import { CustomFormWidget } from '../../../../common/ui/form/custom_form_widget'
import type { WeightState } from './weight_state'
import './weight_unit_view.css'

export function WeightUnitView({ state, isWeightError }: { state: WeightState; isWeightError?: boolean }) {
  return (
    <div class="weight-unit">
      <CustomFormWidget
        controller={state.weight}
        label="ওজন*"
        hint="ওজনের পরিমাণ লিখুন"
        inputType="measure"
        initialErrorText={isWeightError ? 'ওজন ছাড়া অনলাইন স্টোরে পাবলিশ করা যাবে না।' : undefined}
        onChanged={state.weightTyped}
      />
      <label class="weight-unit-choice">
        <span>ওজনের একক*</span>
        <select
          value={state.weightUnit.value}
          onChange={event => state.chooseUnit(event.currentTarget.value)}
        >
          {state.units.value.map(({ key, label }) => (
            <option key={key} value={key}>
              {label}
            </option>
          ))}
        </select>
      </label>
    </div>
  )
}
