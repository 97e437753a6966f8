const traps = 10

/**
 * Calls `pressBack` for each press of the browser's back button. For this, the page adds ten entries to its
 * own history. Half a second after the last press, the page returns to the newest entry.
 */
export function onBrowserBack(pressBack: () => void) {
  history.replaceState(0, '')
  for (let trap = 1; trap <= traps; trap++) history.pushState(trap, '')
  let at = traps
  let idle: ReturnType<typeof setTimeout> | undefined
  addEventListener('popstate', event => {
    const was = at
    at = event.state ?? 0
    if (at >= was) return
    pressBack()
    clearTimeout(idle)
    idle = setTimeout(() => history.go(traps - at), 500)
  })
}
