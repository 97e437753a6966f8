/** Returns the phone's setting for reduced motion. Many owners use it to make a slow phone faster. */
export function wantsLessMotion() {
  return matchMedia('(prefers-reduced-motion: reduce)').matches
}
