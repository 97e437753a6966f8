import { AssetImage } from '../../../../assets/asset_image'
import { SwitchRow } from '../../../../common/ui/buttons/switch_row'
import { TextField } from '../../../../common/ui/form/text_field'
import { TextInput } from '../../../../common/ui/form/text_input'
import type { MoreInformationState } from './more_information_state'
import './more_information_view.css'
import type { ProductFormState } from './product_form_state'
import { ProductGalleryView } from './product_gallery_view'

/** Shows a section for values that many products don't need. They are sent even if the section is closed. */
export function MoreInformationView({ state }: { state: ProductFormState }) {
  const { more } = state
  const isOpen = more.isOpen.value
  return (
    <>
      <button
        type="button"
        class={isOpen ? 'more-information-toggle open' : 'more-information-toggle'}
        aria-expanded={isOpen}
        onClick={event => {
          more.toggle()
          if (!isOpen) showBelow(event.currentTarget)
        }}
      >
        পণ্যের আরও তথ্য
        <AssetImage path="assets/icons/arrow_drop_down.svg" color="var(--primary)" />
      </button>
      {isOpen && <ProductGalleryView pictures={state.pictures} />}
      {isOpen && !state.hasOptions.value && (
        <TextField
          form={state.form}
          text={state.wholesalePrice}
          label="পাইকারি মূল্য"
          hint="পাইকারি মূল্য দিন"
          kind="amount"
        />
      )}
      {isOpen && <Vat state={more} />}
      {isOpen && <Warranty state={more} />}
    </>
  )
}

/** Scrolls down to the section that is just opening at the end of the page. */
function showBelow(toggle: HTMLElement) {
  const page = toggle.closest('.page-content')
  if (!page) return
  const end = page.scrollHeight - page.clientHeight
  requestAnimationFrame(() => page.scrollTo({ top: end + 300, behavior: 'smooth' }))
}

function Vat({ state }: { state: MoreInformationState }) {
  const isOn = state.hasVat.value
  return (
    <div class="more-information-card">
      <SwitchRow label="ভ্যাট" isOn={isOn} onToggle={state.toggleVat} />
      {isOn && (
        <TextInput
          class="more-information-vat"
          kind="measure"
          text={state.vat.value}
          placeholder="এখানে লিখুন (%)"
          aria-label="ভ্যাট"
          onText={text => {
            state.vat.value = text
          }}
        />
      )}
    </div>
  )
}

function Warranty({ state }: { state: MoreInformationState }) {
  const isOn = state.hasWarranty.value
  return (
    <div class="more-information-card">
      <SwitchRow label="ওয়ার্যান্টি" isOn={isOn} onToggle={state.toggleWarranty} />
      {isOn && (
        <div class="more-information-warranty">
          <span>বিক্রির পর থেকে</span>
          <TextInput
            kind="count"
            text={state.warranty.value}
            placeholder="যেমন ১০"
            aria-label="ওয়ার্যান্টি"
            onText={text => {
              state.warranty.value = text
            }}
          />
          <select
            value={state.warrantyUnit.value.key}
            aria-label="ওয়ার্যান্টি"
            onChange={event => state.chooseWarrantyUnit(event.currentTarget.value)}
          >
            {state.warrantyUnits.map(({ key, label }) => (
              <option key={key} value={key}>
                {label}
              </option>
            ))}
          </select>
        </div>
      )}
    </div>
  )
}
