let enlargement: number | undefined

/**
 * By how much this web view enlarges letters and nothing else, for an owner who has chosen large text. It is 1 in those
 * that know the page's `text-scale`: there all sizes in rem grow.
 */
export function letterEnlargement(): number {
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
