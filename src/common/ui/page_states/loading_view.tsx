import { useEffect, useState } from 'preact/hooks'
import { LottieView } from '../lottie_view'
import './loading_view.css'

/** What the device itself holds comes sooner: nothing flashes then, and no animation is fetched in vain. */
const patience = 300

export function LoadingView() {
  const [isLong, setLong] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), patience)
    return () => clearTimeout(timer)
  }, [])
  return (
    <div class="loading-view" aria-busy="true">
      {isLong && <LottieView path="assets/lottie_files/ledgrin.json" width={200} height={200} repeat />}
    </div>
  )
}
