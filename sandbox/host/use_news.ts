import { useEffect, useState } from 'preact/hooks'
import type { Host } from './host'

const pause = 300

/** Renders the component again when `host.news` changes, with pauses so that the module isn't slowed down. */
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
