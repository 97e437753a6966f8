import { ImagePickerDialog } from '../../../src/common/host/image_picker/image_picker_dialog'
import { LaunchUtils } from '../../../src/common/host/launch_utils'
import { VideoDialogHelper } from '../../../src/common/ui/dialogs/video_dialog_helper'
import { ToastUtils } from '../../../src/common/ui/toasts/toast_utils'
import { Trigger } from '../gallery'

export const title = 'Video, pictures and links'

const { showInfo, showError } = ToastUtils.instance

export function Section() {
  const picker = new ImagePickerDialog({ setSelectedImage: picture => showInfo(picture.name) })
  const open = (url: string) => LaunchUtils.openUrl(url).catch(error => showError(error.message))
  return (
    <>
      <Trigger name="showVideoDialog" onClick={() => VideoDialogHelper.showVideoDialog('M7lc1UVf-VE')} />
      <Trigger name="showImagePicker" onClick={() => picker.showImagePicker()} />
      <Trigger name="openUrl https:" onClick={() => open('https://example.com/')} />
      <Trigger name="openUrl intent:" onClick={() => open('intent://example.com/')} />
      <Trigger name="sendCall" onClick={() => LaunchUtils.sendCall('16123')} />
    </>
  )
}
