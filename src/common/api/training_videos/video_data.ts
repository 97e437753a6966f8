import type { JsonFields } from '../json_fields'

/** A short training video about one feature. */
export interface VideoData {
  screen?: string
  title?: string
  title_bn?: string
  description?: string
  description_bn?: string
  publication_status?: number
  video_info?: VideoInfo
}

export interface VideoInfo {
  link?: string
  title?: string
  duration?: string
  thumbnails?: Thumbnails
}

/** The same picture in five sizes. */
export interface Thumbnails {
  default?: ThumbnailsData
  medium?: ThumbnailsData
  high?: ThumbnailsData
  standard?: ThumbnailsData
  maxres?: ThumbnailsData
}

export interface ThumbnailsData {
  url?: string
  width?: number
  height?: number
}

export function readVideoData(video: JsonFields): VideoData {
  return {
    screen: video.text('screen'),
    title: video.text('title'),
    title_bn: video.text('title_bn'),
    description: video.text('description'),
    description_bn: video.text('description_bn'),
    publication_status: video.int('publication_status'),
    video_info: video.object('video_info', readVideoInfo),
  }
}

function readVideoInfo(info: JsonFields): VideoInfo {
  return {
    link: info.text('link'),
    title: info.text('title'),
    duration: info.text('duration'),
    thumbnails: info.object('thumbnails', readThumbnails),
  }
}

function readThumbnails(sizes: JsonFields): Thumbnails {
  return {
    default: sizes.object('default', readThumbnail),
    medium: sizes.object('medium', readThumbnail),
    high: sizes.object('high', readThumbnail),
    standard: sizes.object('standard', readThumbnail),
    maxres: sizes.object('maxres', readThumbnail),
  }
}

function readThumbnail(picture: JsonFields): ThumbnailsData {
  return { url: picture.text('url'), width: picture.int('width'), height: picture.int('height') }
}
