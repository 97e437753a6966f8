/** The milliseconds within which a hurried second tap can follow the first. */
const shieldTime = 400

let shielded: HTMLElement | undefined
let timer: ReturnType<typeof setTimeout> | undefined

/**
 * Makes the top page or dialog ignore taps for a moment, so that a hurried second tap on the last page
 * doesn't press a control of the new one. Call this also when other controls appear under the thumb on the
 * same page. Scrolling, keys and screen readers work at once. The rules are in `page_stack_view.css`.
 */
export function shieldFromTaps() {
  removeShield()
  shielded = document.querySelector<HTMLElement>('.page-stack-entry:not(.below, .leaving)') ?? undefined
  if (shielded) shielded.dataset.fresh = ''
  timer = setTimeout(removeShield, shieldTime)
}

function removeShield() {
  clearTimeout(timer)
  delete shielded?.dataset.fresh
}
