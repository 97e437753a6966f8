import type { Signal } from '@preact/signals'
import { AssetImage } from '../../../assets/asset_image'
import type { Picture } from '../../../platform/pictures'
import { ImageValidity } from '../../host/image_validity'
import { PlatformConnection } from '../../host/platform_connection'
import { IconButton } from '../buttons/icon_button'
import { NetworkImage } from '../images/network_image'
import { PicturePreview } from '../images/picture_preview'
import { Labels } from '../labels'
import type { FieldForm } from './field_form'
import './picture_slot.css'

interface PictureSlotProps {
  label: string
  /** The picture that the owner has picked. */
  controller: Signal<Picture | undefined>
  /** The address of the stored picture. */
  url?: string
  /** True for a smaller picture with a shadow. */
  isCard?: boolean
  /** True if the edit icon appears for every picked file, even one that can't be shown. */
  marksAnyFile?: boolean
  /** The form that this picture belongs to. */
  form?: FieldForm
}

/**
 * Shows the only picture of a form, which the owner can pick or replace. Accepts any picked file, even one
 * that can't be shown.
 */
export function PictureSlot({ label, controller, url, isCard, marksAnyFile, form }: PictureSlotProps) {
  const pick = async () => {
    const picture = await new PlatformConnection().selectImage()
    if (!picture) return
    controller.value = picture
    form?.touch()
  }
  const file = controller.value
  const isPicked = ImageValidity.hasActualImageFile(file)
  const look = `picture-slot ${isCard ? 'card' : ''} ${isPicked ? 'picked' : ''}`
  return (
    <div class={look}>
      <button type="button" class="picture-slot-area" aria-label={label} onClick={pick}>
        {isPicked && file ? (
          <PicturePreview picture={file} />
        ) : url ? (
          <NetworkImage url={url} width="100%" height="100%" />
        ) : (
          <AssetImage path="assets/images/add_image.svg" width="100%" height="100%" />
        )}
      </button>
      {(isPicked || url || (marksAnyFile && file)) && (
        <IconButton
          path="assets/images/edit_image.svg"
          size={48}
          label={Labels.changePicture}
          onClick={pick}
        />
      )}
    </div>
  )
}
