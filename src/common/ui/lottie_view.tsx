import type { AnimationItem } from 'lottie-web'
import { useEffect, useRef, useState } from 'preact/hooks'
import { animationAt } from '../../assets/animation'
import { AssetImage } from '../../assets/asset_image'
import { wantsLessMotion } from '../../platform/less_motion'
import './lottie_view.css'
import { ProgressCircle } from './progress_circle'

interface LottieModel {
  /** Such as "assets/lottie/alert_icon.json". */
  path: string
  width: number
  height: number
  repeat: boolean
}

/** Plays one of the module's animations. Its player comes with the first one shown. */
export function LottieView({ path, width, height, repeat }: LottieModel) {
  const [isStill, setStill] = useState(wantsLessMotion)
  return (
    <div class="lottie-view" style={{ width: `${width}px`, height: `${height}px` }} aria-hidden="true">
      {isStill ? (
        <AssetImage
          class={repeat ? 'progress-circle-still' : undefined}
          path={animationAt(path).still}
          width={width * 0.8}
          height={height * 0.8}
        />
      ) : (
        <Player
          path={path}
          repeat={repeat}
          size={Math.min(width, height, 36)}
          onFailure={() => setStill(true)}
        />
      )}
    </div>
  )
}

/** What has loaded by then must not have waited for the player's code as well. */
const patience = 400

interface PlayerProps {
  path: string
  repeat: boolean
  /** Of the circle that turns until the animation is ready. */
  size: number
  onFailure: () => void
}

function Player({ path, repeat, size, onFailure }: PlayerProps) {
  const stage = useRef<HTMLDivElement>(null)
  const [isReady, setReady] = useState(false)
  useEffect(() => {
    let item: AnimationItem | undefined
    let isGone = false
    const play = async () => {
      if (repeat) await new Promise(resolve => setTimeout(resolve, patience))
      if (isGone) return
      const [{ default: player }, { default: drawing }] = await Promise.all([
        import('lottie-web/build/player/lottie_light'),
        animationAt(path).load(),
      ])
      if (isGone || !stage.current) return
      // The player writes into what it is given.
      const animationData = structuredClone(drawing)
      item = player.loadAnimation({ container: stage.current, renderer: 'svg', loop: repeat, animationData })
      setReady(true)
    }
    play().catch(onFailure)
    return () => {
      isGone = true
      item?.destroy()
    }
  }, [path, repeat])
  return (
    <>
      <div ref={stage} />
      {!isReady && <ProgressCircle size={size} />}
    </>
  )
}
