import { RadioChoice } from '../../../common/ui/form/radio_choice'
import { TextField } from '../../../common/ui/form/text_field'
import { amountFormatters } from '../entry_form/entry_amounts'
import type { AccountFields } from './account_fields'
import { nameFormatters } from './account_formatters'

interface NameFieldProps {
  fields: AccountFields
  label: string
  hint: string
  errorText: string
  enabled?: boolean
}

export function NameField({ fields, errorText, ...field }: NameFieldProps) {
  return (
    <TextField
      {...field}
      form={fields.form}
      text={fields.name}
      formatters={nameFormatters}
      error={fields.isNameMissing.value ? errorText : undefined}
      onChanged={fields.checkName}
    />
  )
}

export function OpeningBalanceField({ fields, enabled }: { fields: AccountFields; enabled: boolean }) {
  return (
    <TextField
      enabled={enabled}
      form={fields.form}
      text={fields.openingBalance}
      label="ওপেনিং ব্যালেন্স "
      hint="ওপেনিং ব্যালেন্স লিখুন"
      kind="amount"
      formatters={amountFormatters}
    />
  )
}

const balanceTypes = [
  ['positive', 'পসিটিভ'],
  ['negative', 'নেগেটিভ'],
] as const

export function BalanceTypeChoice({ fields: { form, balanceType } }: { fields: AccountFields }) {
  return (
    <RadioChoice
      label="ব্যালেন্সের ধরন * "
      name="balance-type"
      choices={balanceTypes}
      chosen={balanceType}
      form={form}
    />
  )
}
