import { useEffect, useState } from 'preact/hooks'
import { NetworkImage } from '../../../common/ui/images/network_image'
import './help_slides.css'

const shownFor = 4000
/** The shortest swipe in pixels. Anything shorter is a tap. */
const swipeWidth = 40

/** Shows pictures in turn, in an endless loop. A swipe shows the next or the previous one at once. */
export function HelpSlides({ pictures }: { pictures: string[] }) {
  const [{ at, step }, setPlace] = useState({ at: 0, step: 0 })
  const [touchedAt, setTouchedAt] = useState(0)
  const move = (by: number) => {
    if (pictures.length > 1) setPlace({ at: at + by, step: by })
  }
  useEffect(() => {
    const timer = setTimeout(move, shownFor, 1)
    return () => clearTimeout(timer)
  })
  const shown = step === 0 ? [at] : [at - step, at]
  return (
    <div
      class={step < 0 ? 'help-slides backwards' : 'help-slides'}
      onPointerDown={event => setTouchedAt(event.clientX)}
      onPointerUp={event => {
        const way = event.clientX - touchedAt
        if (Math.abs(way) > swipeWidth) move(way < 0 ? 1 : -1)
      }}
    >
      {shown.map(place => (
        <div
          key={place}
          class={place === at ? (step === 0 ? '' : 'help-slides-entering') : 'help-slides-leaving'}
        >
          <NetworkImage url={pictures.at(place % pictures.length)} width="calc(100% - 2px)" height={200} />
        </div>
      ))}
    </div>
  )
}
