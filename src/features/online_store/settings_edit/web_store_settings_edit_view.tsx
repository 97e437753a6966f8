import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { BottomSaveButton } from '../../../common/ui/buttons/bottom_save_button'
import { inputFilter } from '../../../common/ui/form/input_filter'
import { LengthFormatter } from '../../../common/ui/form/input_formatters'
import { PictureSlot } from '../../../common/ui/form/picture_slot'
import { LinkForm } from './link_form'
import { Notice } from './notice'
import { type StoreSetting, settingTitles } from './store_setting'
import './web_store_settings_edit_view.css'
import { WebStoreSettingsEditState } from './web_store_settings_edit_state'

interface WebStoreSettingsEditProps {
  setting: StoreSetting
  value?: string | undefined
}

export function WebStoreSettingsEditView({ setting, value }: WebStoreSettingsEditProps) {
  const state = usePageState(
    'WebStoreSettingsEditView',
    page => new WebStoreSettingsEditState(page, setting, value),
  )
  const Form = forms[setting]
  return (
    <Page title={settingTitles[setting]} footer={<BottomSaveButton label="সেভ করুন" onClick={state.save} />}>
      <div class="web-store-settings-edit">
        <Form state={state} logo={value} />
      </div>
    </Page>
  )
}

interface FormProps {
  state: WebStoreSettingsEditState
  /** The address of the one that the store has. */
  logo: string | undefined
}

const forms = { name: NameForm, address: AddressForm, link: LinkForm, logo: LogoForm }

const nameFilter = inputFilter(new LengthFormatter(30))

function NameForm({ state }: FormProps) {
  return (
    <>
      <label class="web-store-settings-edit-field">
        {`${settingTitles.name} লিখুন`}
        <input
          ref={nameFilter}
          value={state.text.value}
          autocomplete="off"
          onInput={event => state.type(event.currentTarget.value)}
        />
      </label>
      <Notice message="অনলাইন স্টোর-এর নাম পরিবর্তন এর সাথে সাথে Ledgrin App-এ আপনার ব্যাবসার নাম পরিবর্তিত হবে।" />
    </>
  )
}

function AddressForm({ state }: FormProps) {
  return (
    <>
      <label class="web-store-settings-edit-field">
        {`${settingTitles.address} লিখুন`}
        <textarea
          rows={3}
          value={state.text.value}
          autocomplete="off"
          onInput={event => state.type(event.currentTarget.value)}
        />
      </label>
      <Notice message="অনলাইন স্টোর-এর ঠিকানা পরিবর্তন এর সাথে সাথে Ledgrin App ও Web  এ আপনার ব্যবসার ঠিকানা পরিবর্তিত হবে।" />
    </>
  )
}

function LogoForm({ state, logo }: FormProps) {
  const label = 'আপনার অনলাইন স্টোর লোগো আপলোড করুন'
  return (
    <div class="web-store-settings-edit-logo">
      <p>{label}</p>
      <PictureSlot label={label} controller={state.newLogo} url={logo} />
    </div>
  )
}
