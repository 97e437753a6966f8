import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { Button } from '../../../common/ui/buttons/button'
import { PictureTile } from '../../../common/ui/form/picture_tile'
import { LoadedView } from '../../../common/ui/loaded_view'
import type { Picture } from '../../../platform/pictures'
import { HelpSlides } from './help_slides'
import type { CodeUploadHelp } from './own_code'
import './own_qr.css'
import { CodeUploadState } from './code_upload_state'

export function CodeUploadView({ isFromPayment }: { isFromPayment: boolean }) {
  const state = usePageState('QRCodeSliderView', page => new CodeUploadState(page, isFromPayment))
  const save = (
    <div class="own-qr-upload-save">
      <Button text="সেভ করুন" onClick={state.save} />
    </div>
  )
  return (
    <Page title="QR কোড আপলোড করুন" footer={state.picture.value && save}>
      <LoadedView of={state.data}>{data => <UploadForm data={data} state={state} />}</LoadedView>
    </Page>
  )
}

function UploadForm({ data, state }: { data: CodeUploadHelp; state: CodeUploadState }) {
  const { slider_image: slides = [], description } = data
  const names = state.accountTypes.value.map(type => type.bn ?? '')
  return (
    <div class="own-qr-upload">
      {slides.length > 0 && <HelpSlides pictures={slides} />}
      {description && <p>{description}</p>}
      <div class="own-qr-upload-type">
        <label for="qr-account-type">অ্যাকাউন্টের ধরণ</label>
        <AccountTypeList names={names} state={state} />
      </div>
      <h2>QR কোডের ছবি</h2>
      {state.picture.value ? (
        <ChosenPicture picture={state.picture.value} state={state} />
      ) : (
        <UploadTile state={state} />
      )}
    </div>
  )
}

/** Shows the list of account types, without a selection if the selected name isn't in the list. */
function AccountTypeList({ names, state }: { names: string[]; state: CodeUploadState }) {
  const selected = state.selectedType.value
  return (
    <select
      id="qr-account-type"
      value={selected}
      onChange={event => {
        state.selectedType.value = event.currentTarget.value
      }}
    >
      {!names.includes(selected) && <option value={selected} hidden />}
      {names.map(name => (
        <option key={name}>{name}</option>
      ))}
    </select>
  )
}

function UploadTile({ state }: { state: CodeUploadState }) {
  return (
    <button type="button" class="own-qr-upload-tile" onClick={state.pickImage}>
      <AssetImage path="assets/images/camera_icon.svg" />
      QR কোডের ছবি আপলোড করুন
    </button>
  )
}

function ChosenPicture({ picture, state }: { picture: Picture; state: CodeUploadState }) {
  return (
    <div class="own-qr-upload-chosen">
      <PictureTile picture={picture} onRemove={state.removeImage} />
      <span class="own-qr-upload-file">
        {picture.name}
        <button type="button" class="own-qr-link" onClick={state.pickImage}>
          ছবি পরিবর্তন করুন
        </button>
      </span>
    </div>
  )
}
