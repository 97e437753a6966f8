/** So long may the second tap of a hurried thumb follow the first. */
const haste = 400

let shielded: HTMLElement | undefined
let timer: ReturnType<typeof setTimeout> | undefined

/**
 * A tap that is meant for one page, dialog or menu never lands on the next: what has just come into sight takes none for
 * a moment. So does a page whose content gives way to other content under the thumb. It can be scrolled at once, and keys
 * and screen readers needn't wait. The style sheet of the stack does it.
 */
export function shieldFromTaps() {
  lift()
  shielded = document.querySelector<HTMLElement>('.page-stack-entry:not(.below, .leaving)') ?? undefined
  if (shielded) shielded.dataset.fresh = ''
  timer = setTimeout(lift, haste)
}

function lift() {
  clearTimeout(timer)
  delete shielded?.dataset.fresh
}
