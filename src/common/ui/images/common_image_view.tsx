import { AssetImage } from '../../../assets/asset_image'
import { ProgressCircle } from '../progress_circle'
import { NetworkImage } from './network_image'

interface CommonImageViewProps {
  url: string
  height?: number
  width?: number | string
}

/** The large picture of a product. */
export function CommonImageView({ url, height = 275, width = '100%' }: CommonImageViewProps) {
  return (
    <NetworkImage
      url={url}
      width={width}
      height={height}
      loading={<ProgressCircle />}
      failed={<AssetImage path="assets/icons/error.svg" />}
    />
  )
}
