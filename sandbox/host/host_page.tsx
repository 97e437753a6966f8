import { useLayoutEffect, useRef } from 'preact/hooks'
import { DeskPanels } from './desk_panels'
import type { Host } from './host'
import { tileGroups } from './tiles'

interface HostPageProps {
  host: Host
  /** Where the module's frame appears. */
  screen: HTMLElement
}

/** A phone with the host app's home screen, and beside it what passes between the module and the world. */
export function HostPage({ host, screen }: HostPageProps) {
  return (
    <main class="desk">
      <section class="phone" aria-label="Phone">
        <div class="glass">
          <HomeScreen host={host} />
          <Slot element={screen} />
        </div>
        <nav class="keys">
          <button type="button" onClick={host.back}>
            Back
          </button>
          <button type="button" onClick={() => host.leave()}>
            Home
          </button>
        </nav>
      </section>
      <DeskPanels host={host} />
    </main>
  )
}

function HomeScreen({ host }: { host: Host }) {
  const call = (method: string) => host.call(method).catch(error => console.error(error))
  return (
    <div class="home">
      <h1>Host app</h1>
      {tileGroups.map(group => (
        <section key={group.title}>
          <h2>{group.title}</h2>
          <div class="tiles">
            {group.tiles.map(({ title, method }) => (
              <button
                type="button"
                key={method}
                class="tile"
                data-method={method}
                onClick={() => call(method)}
              >
                {title}
              </button>
            ))}
          </div>
        </section>
      ))}
      <section>
        <h2>For developers</h2>
        <div class="tiles">
          <button type="button" class="tile" onClick={() => host.open('/gallery/')}>
            Gallery of pieces
          </button>
        </div>
      </section>
    </div>
  )
}

function Slot({ element }: { element: HTMLElement }) {
  const slot = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => slot.current?.append(element), [element])
  return <div ref={slot} class="screen" />
}
