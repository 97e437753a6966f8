import type { Signal } from '@preact/signals'
import { TextField } from '../../../common/ui/form/text_field'

interface UnitFieldProps {
  text: Signal<string>
  onChanged: (text: string) => void
}

/** Shows the field for the price of one unit, before its discount. */
export function UnitPriceField(props: UnitFieldProps) {
  return <UnitField {...props} label="একক প্রতি পণ্যের মূল্য" hint="পরিবর্তিত পণ্যের মূল্য লিখুন" />
}

/** Shows the field for the discount on each unit. */
export function UnitDiscountField(props: UnitFieldProps) {
  return <UnitField {...props} label="একক প্রতি ডিসকাউন্ট" hint="একক প্রতি ডিসকাউন্ট লিখুন" />
}

function UnitField(props: UnitFieldProps & { label: string; hint: string }) {
  return <TextField {...props} look="box" kind="amount" most={10} />
}
