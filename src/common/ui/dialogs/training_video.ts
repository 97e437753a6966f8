import { VideoApiRepository } from '../../api/training_videos/video_repository'
import { VideoDialogHelper } from './video_dialog_helper'

/** Plays the first training video of a feature; a text says when there is none to play. */
export function playTrainingVideo(feature: string, onFailure: (message: string) => void): Promise<void> {
  const failed = () => onFailure('No Video Available')
  return new VideoApiRepository().getTrainingVideos(feature, failed, ([video]) => {
    VideoDialogHelper.showVideoDialog(video?.video_info?.link ?? '').catch(failed)
  })
}
