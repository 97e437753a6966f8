import { AssetImage } from '../../../assets/asset_image'
import { NetworkImage } from './network_image'

interface ImageLoadingModel {
  url?: string
  /** Path of the picture that stands in while there is none. */
  placeholder?: string
  height: number | string
  width: number | string
  /** 0 fills the rectangle; anything else is a circle. */
  radius?: number
  label?: string
}

/** A picture from the network, with a placeholder while it loads, when it fails and when there is none. */
export function ImageLoading({
  url,
  placeholder = 'assets/images/pos/pos_empty.svg',
  height,
  width,
  radius = 0,
  label,
}: ImageLoadingModel) {
  const standIn = <AssetImage path={placeholder} width="100%" height="100%" cover />
  return (
    <NetworkImage
      url={url}
      width={width}
      height={height}
      isRound={radius !== 0}
      label={label}
      loading={standIn}
      failed={standIn}
    />
  )
}
