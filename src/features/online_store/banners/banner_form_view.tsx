import { useState } from 'preact/hooks'
import { Page } from '../../../app/page'
import type { ScreenArguments } from '../../../app/screens'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { PageButton } from '../../../common/ui/buttons/page_button'
import { SwitchRow } from '../../../common/ui/buttons/switch_row'
import { TextField } from '../../../common/ui/form/text_field'
import { NetworkImage } from '../../../common/ui/images/network_image'
import { PicturePreview } from '../../../common/ui/images/picture_preview'
import { AddBox } from '../add_box'
import type { BannerPicture } from '../data/banner'
import { BannerFormState } from './banner_form_state'
import './banner_form_view.css'

export function BannerFormView({ banner, known }: ScreenArguments<'BannerSingleItemEditView'>) {
  const state = usePageState('BannerSingleItemEditView', page => new BannerFormState(page, banner, known))
  return (
    <Page title="অনলাইন স্টোর সেটিংস" footer={<PageButton label="সেভ করুন" onClick={state.save} />}>
      <div class="banner-form">
        {state.picture.value ? (
          <BannerImage state={state} picture={state.picture.value} />
        ) : (
          <div class="banner-form-add">
            <AddBox
              text="নতুন ব্যানার যোগ"
              icon="assets/images/pos/banner_add_icon.svg"
              onClick={state.pickImage}
            />
          </div>
        )}
        <SwitchRow
          class="banner-form-publish"
          label="ব্যানার পাবলিশ করুন"
          isOn={state.banner.value.isPublished === 1}
          onToggle={state.togglePublished}
        />
        <MoreInformation state={state} />
      </div>
    </Page>
  )
}

/** Shows the picture with the texts over it, as customers see the banner. */
function BannerImage({ state, picture }: { state: BannerFormState; picture: BannerPicture }) {
  const { title, description } = state.banner.value
  const { image, imageLink } = picture
  return (
    <div class="banner-form-image">
      {image ? (
        <PicturePreview picture={image} />
      ) : (
        <NetworkImage url={imageLink} width="100%" height={180} />
      )}
      {(title || description) && (
        <div class="banner-form-caption">
          <b>{title}</b>
          <p>{description}</p>
        </div>
      )}
      <button type="button" class="white-card" onClick={state.pickImage}>
        <AssetImage path="assets/images/edit_pen.svg" width={18} />
        এডিট
      </button>
    </div>
  )
}

function MoreInformation({ state }: { state: BannerFormState }) {
  const [isOpen, setOpen] = useState(false)
  const { title = '', description = '' } = state.banner.value
  return (
    <section class="banner-form-more">
      <button type="button" aria-expanded={isOpen} onClick={() => setOpen(!isOpen)}>
        {'ব্যানারের আরও তথ্য '}
        <AssetImage path="assets/icons/arrow_drop_down.svg" />
      </button>
      {isOpen && (
        <>
          <p>ব্যানারের টাইটেল এবং বর্ণনা অপশনাল। টাইটেল এবং বর্ণনা সেট করলে ব্যানারের উপর সেটি দেখা যাবে।</p>
          <TextField
            look="box"
            label={optional('ব্যানারের টাইটেল')}
            hint="Banner Title"
            most={20}
            initialText={title}
            onChanged={title => state.edit({ title })}
          />
          <TextField
            look="box"
            label={optional('ব্যানারের বর্ণনা')}
            hint="Banner Description"
            initialText={description}
            onChanged={description => state.edit({ description })}
          />
        </>
      )}
    </section>
  )
}

function optional(label: string) {
  return (
    <>
      {label}
      <small> (অপশনাল)</small>
    </>
  )
}
