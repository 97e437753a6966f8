import { expect, it } from 'vitest'
import { videoIdOf } from './video_dialog_helper'

it('finds the video id in a link', () => {
  const id = 'aB3-_x9KdQ0'
  const links = [
    id,
    `https://www.youtube.com/watch?v=${id}`,
    ` https://youtube.com/watch?app=desktop&v=${id}&t=5s `,
    `https://www.youtube-nocookie.com/embed/${id}?rel=0`,
    `https://youtu.be/${id}`,
  ]
  for (const link of links) expect(videoIdOf(link), link).toBe(id)
})

it('throws for a link without a video id, or to another site', () => {
  const links = ['', 'short', 'a/../../b?c', `https://example.com/watch?v=aB3-_x9KdQ0`, 'http://a.b']
  for (const link of links) expect(() => videoIdOf(link), link).toThrow()
})
