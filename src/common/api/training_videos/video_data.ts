import type { JsonFields } from '../json_fields'

export type VideoData = ReturnType<typeof readVideoData>
type VideoInfo = Partial<ReturnType<typeof readVideoInfo>>
export type Thumbnails = Partial<ReturnType<typeof readThumbnails>>

/** Reads a short training video about one feature. */
export const readVideoData = (video: JsonFields) => ({
  video_info: video.object<VideoInfo>('video_info', readVideoInfo),
})

const readVideoInfo = (info: JsonFields) => ({
  link: info.text('link'),
  title: info.text('title'),
  thumbnails: info.object('thumbnails', readThumbnails),
})

/** Reads the addresses of the preview picture in five sizes. */
const readThumbnails = (sizes: JsonFields) => ({
  default: sizes.object('default', readThumbnail),
  medium: sizes.object('medium', readThumbnail),
  high: sizes.object('high', readThumbnail),
  standard: sizes.object('standard', readThumbnail),
  maxres: sizes.object('maxres', readThumbnail),
})

const readThumbnail = (picture: JsonFields) => ({
  url: picture.text('url'),
})
