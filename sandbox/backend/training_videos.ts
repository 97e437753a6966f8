import { tileAddress } from './pictures.ts'
import { Refusal } from './refuse.ts'
import type { Routes } from './routes.ts'

/** Titles of videos, by the key of the feature that they explain. */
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
    url: tileAddress(title, width, height, 'school'),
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

/** Returns the video player for the module's dialog. It plays the same short film of a sale in a loop. */
export function answerPlayer(): Response {
  return new Response(film, { headers: { 'content-type': 'text/html; charset=utf-8' } })
}

/** A film in which a bag of goods crosses the counter and a coin comes back. */
const film = `<!doctype html>
<html lang="bn">
  <title>পণ্য বিক্রি</title>
  <style>
    body { margin: 0; overflow: hidden; background: #14351b }
    svg { display: block; width: 100vw; height: 100vh }
  </style>
  <svg viewBox="0 0 320 180">
    <rect y="120" width="320" height="60" fill="#2b8a3a" />
    <g fill="#ffd8a8">
      <animateTransform attributeName="transform" type="translate" dur="4s" repeatCount="indefinite"
        values="0 0; 220 0; 220 0" keyTimes="0; .45; 1" />
      <path d="M32 84h36l6 36H26z" />
      <path d="M40 84v-8a10 10 0 0 1 20 0v8" fill="none" stroke="#ffd8a8" stroke-width="4" />
    </g>
    <circle cx="50" cy="50" r="14" fill="#ffe066">
      <animateTransform attributeName="transform" type="translate" dur="4s" repeatCount="indefinite"
        values="220 0; 220 0; 0 0; 0 0" keyTimes="0; .5; .9; 1" />
    </circle>
    <rect y="176" height="4" fill="#e03131">
      <animate attributeName="width" dur="4s" repeatCount="indefinite" from="0" to="320" />
    </rect>
  </svg>
</html>`
