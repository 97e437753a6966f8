import type { Handle } from '../../../app/page_stack'

/** The number of changes that this phone has made in the books, or may have made. */
let version = 0

export function markBookChanged() {
  version += 1
}

/**
 * Calls `reload` when the page is on top again, if the books were changed in the meantime. It doesn't
 * matter which page has changed them.
 */
export function reloadOnBookChange(page: Pick<Handle, 'onUncovered'>, reload: () => unknown) {
  let shown = version
  page.onUncovered(() => {
    if (shown === version) return
    shown = version
    reload()
  })
}
