import { AssetImage } from '../../../assets/asset_image'
import { NetworkImage } from '../../../common/ui/images/network_image'
import { ProgressCircle } from '../../../common/ui/progress_circle'

export function AccountIcon({ url }: { url: string | undefined }) {
  return (
    <NetworkImage
      url={url}
      width={32}
      height={32}
      loading={<ProgressCircle size={16} />}
      failed={<AssetImage path="assets/images/empty_box.png" width="100%" />}
    />
  )
}
