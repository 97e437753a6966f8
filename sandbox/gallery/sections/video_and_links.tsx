import { LaunchUtils } from '../../../src/common/host/launch_utils'
import { VideoDialogHelper } from '../../../src/common/ui/dialogs/video_dialog_helper'
import { toasts } from '../../../src/common/ui/toasts/toasts'
import { Trigger } from '../gallery'

export const title = 'Video and links'

const { showError } = toasts

export function Section() {
  const open = (url: string) => LaunchUtils.openUrl(url).catch(error => showError(error.message))
  return (
    <>
      <Trigger name="showVideoDialog" onClick={() => VideoDialogHelper.showVideoDialog('M7lc1UVf-VE')} />
      <Trigger name="openUrl https:" onClick={() => open('https://example.com/')} />
      <Trigger name="openUrl intent:" onClick={() => open('intent://example.com/')} />
      <Trigger name="sendCall" onClick={() => LaunchUtils.sendCall('16123')} />
    </>
  )
}
