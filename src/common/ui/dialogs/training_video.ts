import { failureText, isOffline } from '../../api/api_failure'
import { VideoApiRepository } from '../../api/training_videos/video_repository'
import { OneChange } from '../one_change'
import { VideoDialogHelper } from './video_dialog_helper'

/** Plays the first training video of a feature. If that fails, calls `tell` with the reason. */
export async function playTrainingVideo(feature: string, tell: (message: string) => void): Promise<void> {
  const onFailure = (error: unknown) => tell(isOffline(error) ? failureText(error) : 'No Video Available')
  const ask = () => new VideoApiRepository().getTrainingVideos(feature)
  const [video] = (await new OneChange({ isCancellable: true, onFailure }).run(ask)) ?? []
  if (video) VideoDialogHelper.showVideoDialog(video.video_info?.link ?? '').catch(onFailure)
}
