import type { ComponentChildren } from 'preact'
import { useLayoutEffect, useRef } from 'preact/hooks'
import { followDragDown } from '../../../app/drag_down'
import { AssetImage } from '../../../assets/asset_image'
import './pull_to_refresh.css'

/** The number of pixels by which the content must be dragged down. */
const refreshDistance = 72

interface PullToRefreshProps {
  onRefresh: () => void
  children: ComponentChildren
}

/** Lets the owner reload a page by dragging its content down. */
export function PullToRefresh({ onRefresh, children }: PullToRefreshProps) {
  const content = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const release = (distance: number) => {
      if (distance >= refreshDistance) onRefresh()
      return false
    }
    return followDragDown(content.current!, release, content.current!.parentElement!)
  }, [onRefresh])
  return (
    <div ref={content} class="pull-to-refresh">
      <AssetImage class="pull-to-refresh-icon" path="assets/images/pos/pos_landing_sync.svg" width={32} />
      {children}
    </div>
  )
}
