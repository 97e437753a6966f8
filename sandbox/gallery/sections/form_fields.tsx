import { signal } from '@preact/signals'
import { PageButton } from '../../../src/common/ui/buttons/page_button'
import { ChoiceCard } from '../../../src/common/ui/form/choice_card'
import { FieldForm } from '../../../src/common/ui/form/field_form'
import { TextField } from '../../../src/common/ui/form/text_field'
import { openTextSheet } from '../../../src/common/ui/form/text_sheet'
import { toasts } from '../../../src/common/ui/toasts/toasts'
import { Trigger } from '../gallery'

export const title = 'Form fields'

const form = new FieldForm()
const district = signal('')
const supplier = signal<string | undefined>(undefined)
const isChecked = signal(false)

export function Section() {
  const { showInfo } = toasts
  const save = () => {
    isChecked.value = true
    if (form.validate()) form.save()
  }
  const enterName = async () => {
    const save = (name: string) => name !== ''
    showInfo((await openTextSheet({ title: 'পণ্যের নাম', hint: 'পণ্যের নাম লিখুন', save })) ?? 'Closed')
  }
  return (
    <div style={{ padding: '16px', display: 'grid', gap: '12px', background: '#fff' }}>
      <TextField
        form={form}
        label="নতুন স্টকের পরিমাণ *"
        hint="নতুন স্টকের পরিমাণ লিখুন"
        kind="amount"
        isMandatory
        errorText="নতুন স্টকের পরিমাণ আবশ্যক"
        onSave={text => showInfo(`Saved ${text}`)}
      />
      <TextField form={form} label="বয়স" hint="০" kind="digits" initialText="12" />
      <TextField form={form} label="ফোন" hint="০১" kind="phone" validationType="phoneNumber" />
      <TextField
        form={form}
        label="জেলা *"
        hint="জেলা নির্বাচন করুন"
        text={district}
        isMandatory
        errorText="জেলা আবশ্যক"
        onPick={() => {
          district.value = 'ঢাকা'
        }}
      />
      <TextField
        label="ঠিকানা"
        hint=""
        initialText="বাড়ি ১২, রোড ৭, সেক্টর ৪, উত্তরা মডেল টাউন, ঢাকা"
        error="ঠিকানাটি খুঁজে পাওয়া যায়নি"
      />
      <TextField
        form={form}
        label="পাসওয়ার্ড"
        hint="পাসওয়ার্ড লিখুন"
        help="গেটওয়ের ইমেইলে পাবেন"
        isSecret
        check={text => (text ? undefined : 'পাসওয়ার্ড আবশ্যক')}
      />
      <TextField label="দোকানের নাম" hint="" initialText="মায়ের দোয়া স্টোর" enabled={false} />
      <ChoiceCard
        form={form}
        label="সাপ্লায়ার *"
        chosen={supplier.value}
        isMissing={() => isChecked.value && !supplier.value}
        onClick={() => {
          supplier.value = 'করিম ট্রেডার্স'
        }}
      />
      <ChoiceCard label="যে একাউন্ট থেকে যাবে" chosen="ক্যাশ" isDisabled onClick={() => {}} />
      <PageButton label="Validate and save" onClick={save} />
      <Trigger name="openTextSheet" onClick={enterName} />
    </div>
  )
}
