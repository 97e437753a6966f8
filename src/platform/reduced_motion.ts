/** Returns the phone's setting for reduced motion. Many owners use it to make a slow phone faster. */
export function prefersReducedMotion() {
  return matchMedia('(prefers-reduced-motion: reduce)').matches
}
