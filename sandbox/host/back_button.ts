const traps = 10

/**
 * Turns the browser's back button into the phone's back key. The page lays ten entries on its own history: each
 * step down is one press, and after half a second of quiet it goes up again.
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
