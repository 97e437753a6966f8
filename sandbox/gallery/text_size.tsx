import { textZoom } from '../../src/platform/text_zoom'

/** Styles for the root element that simulate the phone's largest text setting. */
const enlargements: Record<string, string> = {
  /** Newer web views enlarge the root's font size, and with it all sizes in rem. */
  large: 'font-size: 200%',
  /** Web views up to Chromium 138 enlarge all letters, but leave every other size as it is. */
  letters: 'text-size-adjust: 200%',
}

/** The page's address contains the chosen text size, so that each choice reloads the page. */
const chosen = location.search.slice(1)
document.documentElement.style.cssText = enlargements[chosen] ?? ''

export function TextSizeChoice() {
  return (
    <>
      <select
        aria-label="Text size"
        value={chosen}
        onChange={event => location.replace(`?${event.currentTarget.value}`)}
      >
        <option value="">Normal text</option>
        <option value="large">Large text</option>
        <option value="letters">Large text, old web view</option>
      </select>
      {chosen === 'letters' && textZoom() === 1 && (
        <p>This needs the device mode of the browser's tools: at a desk, letters keep their size.</p>
      )}
    </>
  )
}
