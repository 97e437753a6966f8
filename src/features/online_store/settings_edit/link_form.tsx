import { AssetImage } from '../../../assets/asset_image'
import { LoadedView } from '../../../common/ui/loaded_view'
import './link_form.css'
import { Notice } from './notice'
import type { WebStoreSettingsEditState } from './web_store_settings_edit_state'

/** The last part of the store's address, and the way to a domain of its own. */
export function LinkForm({ state }: { state: WebStoreSettingsEditState }) {
  return (
    <LoadedView of={state.settings} placeholder={null}>
      {settings =>
        settings && (
          <>
            <h2 class="link-form-title">অনলাইন স্টোর URL</h2>
            <LinkField state={state} url={settings.url} />
            {!settings.hasOwnDomain ? (
              <DomainOffer onClick={state.askForDomain} />
            ) : (
              settings.webLink && (
                <p class="link-form-own-domain can-copy">
                  {'নিজস্ব ডোমেইন URL: '}
                  <b>{settings.webLink}</b>
                </p>
              )
            )}
          </>
        )
      }
    </LoadedView>
  )
}

function LinkField({ state, url = '' }: { state: WebStoreSettingsEditState; url: string | undefined }) {
  const error = state.linkError.value
  return (
    <div class="web-store-settings-edit-field">
      <input
        aria-label="অনলাইন স্টোর URL"
        aria-invalid={error !== undefined}
        aria-describedby="link-form-error"
        value={state.text.value}
        autocomplete="off"
        onInput={event => state.type(event.currentTarget.value)}
      />
      {error !== undefined && (
        <p id="link-form-error" class="link-form-error" role="alert">
          {error}
        </p>
      )}
      <p class="link-form-url can-copy">
        {'অনলাইন স্টোর URL: '}
        <b>{`${url}/${state.text.value}`}</b>
      </p>
    </div>
  )
}

function DomainOffer({ onClick }: { onClick: () => void }) {
  return (
    <>
      <p class="link-form-or">অথবা</p>
      <button type="button" class="link-form-domain" onClick={onClick}>
        <AssetImage path="assets/images/pos/domain.svg" />
        <span>নিজস্ব ডোমেইন যোগ করুন</span>
        <AssetImage path="assets/images/ic_arrow_grey.svg" />
      </button>
      <Notice message="আপনার নিজস্ব ডোমেইন থাকলে আপনি অনলাইন স্টোর এর লিঙ্ক হিসেবে আপনার ডোমেইন যোগ করুন।" />
    </>
  )
}
