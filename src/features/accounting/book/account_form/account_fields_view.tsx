import { CustomFormWidget } from '../../../../common/ui/form/custom_form_widget'
import { RadioChoice } from '../../../../common/ui/form/radio_choice'
import type { AccountFields } from './account_fields'
import { balanceFilter, nameFilter } from './account_filters'

interface NameFieldProps {
  fields: AccountFields
  label: string
  hint: string
  errorText: string
  enabled?: boolean
  onChanged: () => void
}

export function NameField({ fields, errorText, ...field }: NameFieldProps) {
  return (
    <CustomFormWidget
      {...field}
      controller={fields.name}
      filter={nameFilter}
      initialErrorText={fields.isNameMissing.value ? errorText : undefined}
    />
  )
}

interface OpeningBalanceFieldProps {
  fields: AccountFields
  enabled: boolean
  onChanged?: (text: string) => void
}

export function OpeningBalanceField({ fields, ...field }: OpeningBalanceFieldProps) {
  return (
    <CustomFormWidget
      {...field}
      controller={fields.openingBalance}
      label="ওপেনিং ব্যালেন্স "
      hint="ওপেনিং ব্যালেন্স লিখুন"
      inputType="decimal"
      filter={balanceFilter}
    />
  )
}

const balanceTypes = [
  ['positive', 'পসিটিভ'],
  ['negative', 'নেগেটিভ'],
] as const

export function BalanceTypeChoice({ fields: { balanceType } }: { fields: AccountFields }) {
  return (
    <RadioChoice label="ব্যালেন্সের ধরন * " name="balance-type" choices={balanceTypes} chosen={balanceType} />
  )
}
