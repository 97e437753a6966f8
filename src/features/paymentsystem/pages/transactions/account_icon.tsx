import { AssetImage } from '../../../../assets/asset_image'
import { NetworkImage } from '../../../../common/ui/images/network_image'
import { ProgressCircle } from '../../../../common/ui/progress_circle'

interface AccountIconProps {
  url: string | undefined
  size?: number
  isRound?: boolean
}

/** The picture of an account or of who has paid into it. */
export function AccountIcon({ url, size = 32, isRound = false }: AccountIconProps) {
  return (
    <NetworkImage
      url={url}
      width={size}
      height={size}
      isRound={isRound}
      loading={<ProgressCircle size={size / 2} />}
      failed={<AssetImage path="assets/images/empty_box.png" width="100%" />}
    />
  )
}
