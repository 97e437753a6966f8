import { useEffect, useState } from 'preact/hooks'
import type { Host } from './host'

const pause = 300

/** Draws the calling piece anew after something has happened, at a pace that leaves the module its time. */
export function useNews({ news }: Host): number {
  const [shown, show] = useState(news.peek())
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    const stop = news.subscribe(() => {
      timer ??= setTimeout(() => {
        timer = undefined
        show(news.peek())
      }, pause)
    })
    return () => {
      stop()
      clearTimeout(timer)
    }
  }, [news])
  return shown
}
