import { Constants } from '../../formats/constants'
import { BasicProgressDialog } from '../../ui/dialogs/basic_progress_dialog'
import { ApiClient } from '../api_client'
import { CommonAPIUrls } from '../common_api_urls'
import { JsonFields } from '../json_fields'
import { readVideoData, type VideoData } from './video_data'

export class VideoApiRepository {
  /** The videos of one feature, behind a progress dialog unless `loading` is off. No video at all is a failure. */
  async getTrainingVideos(
    key: string,
    onFailure: (message: string) => void,
    onSuccess: (videos: VideoData[]) => void,
    { loading = true } = {},
  ): Promise<void> {
    const dialog = new BasicProgressDialog()
    if (loading) await dialog.onStartShowing()
    const videos = await videosOf(key).catch(() => undefined)
    if (videos?.length) {
      await dialog.onStopLoading()
      onSuccess(videos)
    } else {
      onFailure(Constants.genericError)
      await dialog.onStopLoading()
    }
  }
}

async function videosOf(key: string): Promise<VideoData[] | undefined> {
  const reply = new JsonFields(await ApiClient.get(CommonAPIUrls.instance.getTrainingUrl(key), true))
  const videos = reply.list('data', readVideoData)
  return reply.int('code') === 200 ? videos : undefined
}
