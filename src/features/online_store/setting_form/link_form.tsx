import { AssetImage } from '../../../assets/asset_image'
import { TextField } from '../../../common/ui/form/text_field'
import { LoadedView } from '../../../common/ui/loaded_view'
import './link_form.css'
import { Notice } from './notice'
import type { SettingFormState } from './setting_form_state'
import { settingTitles } from './store_setting'

/** Shows the form for the last part of the store's link, with a button to add the shop's own domain. */
export function LinkForm({ state }: { state: SettingFormState }) {
  return (
    <LoadedView of={state.settings}>
      {({ url, webLink, hasOwnDomain }) => (
        <>
          <h2 class="link-form-title">অনলাইন স্টোর URL</h2>
          <LinkField state={state} url={url} />
          {!hasOwnDomain ? (
            <DomainOffer onClick={state.askForDomain} />
          ) : (
            webLink && (
              <p class="link-form-own-domain can-copy">
                {'নিজস্ব ডোমেইন URL: '}
                <b>{webLink}</b>
              </p>
            )
          )}
        </>
      )}
    </LoadedView>
  )
}

function LinkField({ state, url }: { state: SettingFormState; url: string | undefined }) {
  return (
    <TextField
      class="setting-form-field"
      kind="link"
      form={state.form}
      text={state.text}
      label={`${settingTitles.link} লিখুন`}
      hint=""
      error={state.linkError.value}
      onChanged={state.forgetError}
      help={
        url && (
          <span class="link-form-url can-copy">
            {'অনলাইন স্টোর URL: '}
            <b>{`${url}/${state.link.value}`}</b>
          </span>
        )
      }
    />
  )
}

function DomainOffer({ onClick }: { onClick: () => void }) {
  return (
    <>
      <p class="link-form-or">অথবা</p>
      <button type="button" class="link-row link-form-domain" onClick={onClick}>
        <AssetImage path="assets/images/pos/domain.svg" />
        <span>নিজস্ব ডোমেইন যোগ করুন</span>
        <AssetImage path="assets/images/ic_arrow_grey.svg" />
      </button>
      <Notice message="আপনার নিজস্ব ডোমেইন থাকলে আপনি অনলাইন স্টোর এর লিঙ্ক হিসেবে আপনার ডোমেইন যোগ করুন।" />
    </>
  )
}
