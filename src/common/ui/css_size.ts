/** Returns a CSS length. A number is in pixels; a string is returned unchanged. */
export function cssSize(size: number | string) {
  return typeof size === 'number' ? `${size}px` : size
}
