interface Animation {
  load(): Promise<{ default: object }>
  /** Path of the picture that is shown instead with reduced motion, or if the animation can't be loaded. */
  still: string
}

const check: Animation = {
  load: () => import('./lottie_files/green_checkmark.json'),
  still: 'assets/images/success.svg',
}

const animations: Record<string, Animation> = {
  'assets/lottie_files/green_checkmark.json': check,
  'assets/lottie/green_check.json': check,
  'assets/lottie/alert_icon.json': {
    load: () => import('./lottie/alert_icon.json'),
    still: 'assets/images/mtb_alart_icon.svg',
  },
}

/** Returns the animation for a path such as "assets/lottie/alert_icon.json". */
export function animationAt(path: string): Animation {
  const animation = animations[path]
  if (!animation) throw new Error(`There is no animation at ${path}`)
  return animation
}
