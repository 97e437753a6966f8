/** The phone's own setting, which many turn on to make a slow one quicker. */
export function wantsLessMotion() {
  return matchMedia('(prefers-reduced-motion: reduce)').matches
}
