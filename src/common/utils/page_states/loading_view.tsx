import { LottieView } from '../lottie_view'
import './loading_view.css'

export function LoadingView() {
  return (
    <div class="loading-view" aria-busy="true">
      <LottieView path="assets/lottie_files/ledgrin.json" width={200} height={200} repeat />
    </div>
  )
}
