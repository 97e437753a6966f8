import type { Handle } from '../../../app/page_stack'

/** Grows with every change that this phone has made in the book, or may have made. */
let version = 0

export function bookHasChanged() {
  version += 1
}

/**
 * What a page shows of the book is loaded anew as soon as the page is on top again and the book has changed meanwhile, on
 * whichever page that was.
 */
export function followBook(page: Pick<Handle, 'onUncovered'>, loadAnew: () => unknown) {
  let shown = version
  page.onUncovered(() => {
    if (shown === version) return
    shown = version
    loadAnew()
  })
}
