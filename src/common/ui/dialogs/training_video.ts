import { VideoApiRepository } from '../../api/training_videos/video_repository'
import { OneChange } from '../one_change'
import { VideoDialogHelper } from './video_dialog_helper'

/** Plays the first training video of a feature; `tell` says when there is none to play. */
export async function playTrainingVideo(feature: string, tell: (message: string) => void): Promise<void> {
  const onFailure = () => tell('No Video Available')
  const found = new OneChange({ onFailure }).make(() => new VideoApiRepository().getTrainingVideos(feature))
  const [video] = (await found) ?? []
  if (video) VideoDialogHelper.showVideoDialog(video.video_info?.link ?? '').catch(onFailure)
}
