import type { AnimationItem } from 'lottie-web'
import { useEffect, useRef, useState } from 'preact/hooks'
import { animationAt } from '../../assets/animation'
import { AssetImage } from '../../assets/asset_image'
import { prefersReducedMotion } from '../../platform/reduced_motion'
import './lottie_view.css'
import { ProgressCircle } from './progress_circle'

interface LottieModel {
  /** For example "assets/lottie/alert_icon.json". */
  path: string
  width: number
  height: number
}

/** Plays an animation once. The code of the player is loaded with the first animation. */
export function LottieView({ path, width, height }: LottieModel) {
  const [isStill, setStill] = useState(prefersReducedMotion)
  return (
    <div class="lottie-view" style={{ width: `${width}px`, height: `${height}px` }} aria-hidden="true">
      {isStill ? (
        <AssetImage path={animationAt(path).still} width={width * 0.8} height={height * 0.8} />
      ) : (
        <Player path={path} size={Math.min(width, height, 36)} onFailure={() => setStill(true)} />
      )}
    </div>
  )
}

interface PlayerProps {
  path: string
  /** The size of the progress circle that is shown until the animation is ready. */
  size: number
  onFailure: () => void
}

function Player({ path, size, onFailure }: PlayerProps) {
  const stage = useRef<HTMLDivElement>(null)
  const [isReady, setReady] = useState(false)
  useEffect(() => {
    let item: AnimationItem | undefined
    let isGone = false
    const play = async () => {
      const [{ default: player }, { default: drawing }] = await Promise.all([
        import('lottie-web/build/player/lottie_light'),
        animationAt(path).load(),
      ])
      if (isGone || !stage.current) return
      // The player changes the object that it is given.
      const animationData = structuredClone(drawing)
      item = player.loadAnimation({ container: stage.current, renderer: 'svg', loop: false, animationData })
      setReady(true)
    }
    play().catch(onFailure)
    return () => {
      isGone = true
      item?.destroy()
    }
  }, [path])
  return (
    <>
      <div ref={stage} />
      {!isReady && <ProgressCircle size={size} />}
    </>
  )
}
