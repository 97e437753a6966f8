import { useEffect, useState } from 'preact/hooks'
import { AssetImage } from '../../assets/asset_image'
import type { Thumbnails, VideoData } from '../api/training_videos/video_data'
import { VideoApiRepository } from '../api/training_videos/video_repository'
import { IconButton } from './buttons/icon_button'
import { showProgressDuring } from './dialogs/progress_dialog'
import { VideoDialogHelper } from './dialogs/video_dialog_helper'
import { NetworkImage } from './images/network_image'
import { Labels } from './labels'
import { showFailure } from './toasts/toasts'
import './video_view_section.css'

interface VideoViewSectionProps {
  /** The video to show. If it is undefined, the first video of the feature is fetched. */
  video?: VideoData
  /** The feature whose video is fetched. */
  featureKey?: string
  /** True if a progress dialog is shown while the video is fetched. */
  isProgressShown?: boolean
}

/**
 * Shows a training video until the owner closes it. Its space is reserved until the reply, so that nothing
 * moves under the owner's thumb when a video appears.
 */
export function VideoViewSection({
  video,
  featureKey = 'feature_pos',
  isProgressShown = true,
}: VideoViewSectionProps) {
  const [shown, setShown] = useState<VideoData | 'awaited' | undefined>(video ?? 'awaited')
  useEffect(() => {
    if (video) return
    const answer = new VideoApiRepository().getTrainingVideos(featureKey)
    const shownAnswer = isProgressShown ? showProgressDuring(answer) : answer
    shownAnswer.then(
      ([first]) => setShown(first),
      () => setShown(undefined),
    )
  }, [])
  if (shown === 'awaited') return <div class="video-view awaited" />
  const info = shown?.video_info
  if (!info) return null
  const play = () => {
    if (info.link) VideoDialogHelper.showVideoDialog(info.link).catch(showFailure)
  }
  return (
    <div class="video-view">
      <button type="button" class="video-view-play" aria-label={info.title ?? Labels.video} onClick={play}>
        <NetworkImage url={addressOf(info.thumbnails)} width="100%" height={200} />
        <AssetImage class="video-view-icon" path="assets/images/play_button.svg" width={42} />
      </button>
      <IconButton
        class="video-view-close"
        path="assets/images/cross_circle_white.svg"
        label={Labels.close}
        onClick={() => setShown(undefined)}
      />
    </div>
  )
}

/** Returns the address of the thumbnail whose size fits best. */
function addressOf(sizes: Thumbnails = {}) {
  return (sizes.standard ?? sizes.high ?? sizes.default ?? sizes.maxres ?? sizes.medium)?.url
}
