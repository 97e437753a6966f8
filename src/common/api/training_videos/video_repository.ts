import { mainService } from '../addresses'
import { ApiFailure } from '../api_failure'
import { JsonFields } from '../json_fields'
import { knownFailures } from '../known_failures'
import { StoredTokenClient } from '../stored_token_client'
import { readVideoData, type VideoData } from './video_data'

export class VideoApiRepository {
  /** Returns the videos about one feature. Throws if there are none. */
  async getTrainingVideos(key: string): Promise<VideoData[]> {
    const reply = new JsonFields(
      await StoredTokenClient.get(mainService`v3/training-videos?key=${key}`, true),
    )
    const videos = reply.list('data', readVideoData)
    if (reply.int('code') !== 200 || !videos?.length) throw new ApiFailure(knownFailures.generic)
    return videos
  }
}
