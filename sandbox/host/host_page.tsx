import homeIcon from '@material-design-icons/svg/round/circle.svg'
import galleryIcon from '@material-design-icons/svg/round/palette.svg'
import { useEffect, useLayoutEffect, useRef, useState } from 'preact/hooks'
import { DeskPanels } from './desk_panels'
import type { Host } from './host'
import { Icon } from './icon'
import { tileGroups } from './tiles'

interface HostPageProps {
  host: Host
  /** The element in which the module's frame appears. */
  screen: HTMLElement
}

/** Shows a phone with the host app's home screen, and the panels beside it. */
export function HostPage({ host, screen }: HostPageProps) {
  return (
    <main class="sandbox">
      <section class="phone" aria-label="Phone">
        <div class="glass">
          <HomeScreen host={host} />
          <Slot element={screen} />
          <Announcement host={host} />
        </div>
        <nav class="keys">
          <button type="button" aria-label="Back key" onClick={host.back}>
            <span class="back-key" />
          </button>
          <button type="button" aria-label="Home key" onClick={() => host.leave()}>
            <Icon address={homeIcon} />
          </button>
        </nav>
      </section>
      {useRoomBeside() && <DeskPanels host={host} />}
    </main>
  )
}

function HomeScreen({ host }: { host: Host }) {
  const call = (method: string) => host.call(method).catch(error => console.error(error))
  return (
    <div class="home">
      <header>
        <h1>Host app</h1>
        <p>Each tile opens a screen of the module.</p>
      </header>
      {tileGroups.map(({ title, tiles }) => (
        <section key={title}>
          <h2>{title}</h2>
          <div class="tiles">
            {tiles.map(tile => (
              <HomeTile key={tile.method} {...tile} onClick={() => call(tile.method)} />
            ))}
          </div>
        </section>
      ))}
      <section>
        <h2>For those who build it</h2>
        <div class="tiles">
          <HomeTile title="Gallery of pieces" icon={galleryIcon} onClick={() => host.open('/gallery/')} />
        </div>
      </section>
    </div>
  )
}

interface HomeTileProps {
  title: string
  icon: string
  method?: string
  onClick: () => void
}

function HomeTile({ title, icon, method, onClick }: HomeTileProps) {
  return (
    <button type="button" class="tile" title={method} onClick={onClick}>
      <Icon address={icon} />
      {title}
    </button>
  )
}

/** Names the host's screen that a tap would open, since the sandbox can't show that screen. */
function Announcement({ host }: { host: Host }) {
  const [screen, setScreen] = useState<string>()
  useEffect(() => host.announced.subscribe(setScreen), [host])
  return (
    <p class="announcement" role="status">
      {screen && `The host app shows ${screen} now.`}
    </p>
  )
}

function Slot({ element }: { element: HTMLElement }) {
  const slot = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => slot.current?.append(element), [element])
  return <div ref={slot} class="screen" />
}

/** Returns true if the panels fit beside the phone. In a small window they aren't rendered at all. */
function useRoomBeside() {
  const [query] = useState(() => matchMedia('(min-width: 800px)'))
  const [hasRoom, setHasRoom] = useState(query.matches)
  useEffect(() => {
    const update = () => setHasRoom(query.matches)
    query.addEventListener('change', update)
    return () => query.removeEventListener('change', update)
  }, [query])
  return hasRoom
}
