import type { ComponentChildren } from 'preact'
import { useLayoutEffect, useRef, useState } from 'preact/hooks'
import { AssetImage } from '../../../assets/asset_image'
import { cssSize } from '../css_size'
import './network_image.css'

interface NetworkImageProps {
  url?: string
  width: number | string
  height: number | string
  isRound?: boolean
  label?: string
  /** Path of the placeholder that is shown while the picture loads, and if it can't be loaded. */
  placeholder?: string
  /** Shown instead of `placeholder` while the picture loads. */
  loading?: ComponentChildren
  /** Shown instead of `placeholder` if the picture can't be loaded. */
  failed?: ComponentChildren
}

type Stage = 'loading' | 'shown' | 'failed'

/**
 * Shows a picture from the network that fills its box. The box has its size from the start, so that nothing
 * moves when the picture appears.
 */
export function NetworkImage({
  url,
  width,
  height,
  isRound,
  label,
  placeholder = 'assets/images/pos/pos_empty.svg',
  loading = <AssetImage path={placeholder} width="100%" height="100%" cover />,
  failed = <AssetImage path={placeholder} width="100%" height="100%" cover />,
}: NetworkImageProps) {
  return (
    <span
      class={isRound ? 'network-image round' : 'network-image'}
      style={{ width: cssSize(width), height: cssSize(height) }}
    >
      {url ? <Loader key={url} url={url} label={label} loading={loading} failed={failed} /> : failed}
    </span>
  )
}

function Loader({
  url,
  label = '',
  loading,
  failed,
}: Pick<NetworkImageProps, 'url' | 'label' | 'loading' | 'failed'>) {
  const image = useRef<HTMLImageElement>(null)
  const [stage, setStage] = useState<Stage>('loading')
  // Shows a picture from the browser's cache at once, so that no placeholder flashes.
  useLayoutEffect(() => {
    if (image.current?.complete && image.current.naturalWidth > 0) setStage('shown')
  }, [])
  return (
    <>
      {stage === 'loading' && loading}
      {stage === 'failed' && failed}
      {stage !== 'failed' && (
        <img
          ref={image}
          src={url}
          alt={label}
          loading="lazy"
          decoding="async"
          draggable={false}
          class={stage}
          onLoad={() => setStage('shown')}
          onError={() => setStage('failed')}
        />
      )}
    </>
  )
}
