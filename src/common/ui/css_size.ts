/** A length in logical pixels, or one that the caller has written out. */
export function cssSize(size: number | string) {
  return typeof size === 'number' ? `${size}px` : size
}
