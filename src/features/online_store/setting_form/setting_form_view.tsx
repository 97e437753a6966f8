import { Page } from '../../../app/page'
import type { ScreenArguments } from '../../../app/screens'
import { usePageState } from '../../../app/use_page_state'
import { PageButton } from '../../../common/ui/buttons/page_button'
import { PictureSlot } from '../../../common/ui/form/picture_slot'
import { TextField } from '../../../common/ui/form/text_field'
import { LinkForm } from './link_form'
import { Notice } from './notice'
import { type StoreSetting, settingTitles } from './store_setting'
import './setting_form_view.css'
import { SettingFormState } from './setting_form_state'

export function SettingFormView({ setting, value }: ScreenArguments<'WebStoreSettingsEditView'>) {
  const state = usePageState('WebStoreSettingsEditView', page => new SettingFormState(page, setting, value))
  const Form = forms[setting]
  return (
    <Page title={settingTitles[setting]} footer={<PageButton label="সেভ করুন" onClick={state.save} />}>
      <div class="setting-form">
        <Form state={state} logo={value} />
      </div>
    </Page>
  )
}

interface FormProps {
  state: SettingFormState
  /** The address of the current logo. */
  logo: string | undefined
}

const forms = { name: NameForm, address: AddressForm, link: LinkForm, logo: LogoForm }

function NameForm({ state: { form, text } }: FormProps) {
  return (
    <>
      <TextField class="setting-form-field" form={form} text={text} most={30} {...labelled('name')} />
      <Notice message="অনলাইন স্টোর-এর নাম পরিবর্তন এর সাথে সাথে Ledgrin App-এ আপনার ব্যাবসার নাম পরিবর্তিত হবে।" />
    </>
  )
}

function AddressForm({ state: { form, text } }: FormProps) {
  return (
    <>
      <TextField class="setting-form-field" form={form} text={text} isLong {...labelled('address')} />
      <Notice message="অনলাইন স্টোর-এর ঠিকানা পরিবর্তন এর সাথে সাথে Ledgrin App ও Web  এ আপনার ব্যবসার ঠিকানা পরিবর্তিত হবে।" />
    </>
  )
}

const labelled = (setting: StoreSetting) => ({ label: `${settingTitles[setting]} লিখুন`, hint: '' })

function LogoForm({ state, logo }: FormProps) {
  const label = 'আপনার অনলাইন স্টোর লোগো আপলোড করুন'
  return (
    <div class="setting-form-logo">
      <p>{label}</p>
      <PictureSlot form={state.form} label={label} controller={state.newLogo} url={logo} />
    </div>
  )
}
