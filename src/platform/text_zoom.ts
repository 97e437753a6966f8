let enlargement: number | undefined

/**
 * Returns the factor by which the web view enlarges text, for an owner who has chosen large text. It is 1
 * in newer web views: these support the page's `text-scale` and enlarge all sizes in rem instead.
 */
export function textZoom(): number {
  enlargement ??= measured()
  return enlargement
}

function measured(): number {
  const letter = document.createElement('span')
  letter.textContent = 'a'
  letter.style.cssText = 'position: absolute; font-size: 100px; line-height: 1'
  document.body.append(letter)
  const { height } = letter.getBoundingClientRect()
  letter.remove()
  return height / 100
}
