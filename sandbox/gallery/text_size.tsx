import { letterEnlargement } from '../../src/platform/letter_size'

/** What the phone's largest text setting does to a page, as a style of its root. */
const enlargements: Record<string, string> = {
  /** The page lets its root's size follow the phone, and with it all that is in rem. */
  large: 'font-size: 200%',
  /** Web views up to Chromium 138 don't know that, and draw every letter larger. No length follows. */
  letters: 'text-size-adjust: 200%',
}

/** The page's address holds the choice: each begins with a page of its own. */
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
      {chosen === 'letters' && letterEnlargement() === 1 && (
        <p>This needs the device mode of the browser's tools: at a desk, letters keep their size.</p>
      )}
    </>
  )
}
