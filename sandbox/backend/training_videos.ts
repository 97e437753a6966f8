import { tileAddress } from './pictures.ts'
import { Refusal } from './refuse.ts'
import type { Routes } from './routes.ts'

/** Titles by the feature that they explain. */
const titles: Record<string, string[]> = {
  feature_pos: ['বেচা-বিক্রি শুরু করবেন যেভাবে', 'পণ্য যোগ করার নিয়ম'],
  webstore_dashboard: ['অনলাইন স্টোর সাজানো'],
}

export const trainingVideos: Routes = {
  'GET v3/training-videos': ({ query }) => {
    const found = titles[query.get('key') ?? '']
    if (!found) throw new Refusal(404, 'No training video found')
    return { code: 200, message: 'Successful', data: found.map(videoOf) }
  },
}

export function videoOf(title: string, index: number) {
  const size = (width: number, height: number) => ({
    url: tileAddress(title, width, height, 'smart_display'),
    width,
    height,
  })
  return {
    title,
    publication_status: 1,
    video_info: {
      link: `https://www.youtube.com/watch?v=sandboxvid${index}`,
      title,
      duration: `0${index + 2}:15`,
      thumbnails: {
        default: size(120, 90),
        medium: size(320, 180),
        high: size(480, 360),
        standard: size(640, 480),
        maxres: size(1280, 720),
      },
    },
  }
}
