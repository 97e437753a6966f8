import { signal } from '@preact/signals'
import { firstPictures } from './first_pictures'

export interface Picture {
  /** The text of an SVG file. */
  drawing: string
  /** Fills what the drawing leaves to its surroundings. */
  color?: string
}

const known = signal(firstPictures)
let others: Promise<void> | undefined

/** The picture at a path such as "assets/images/cross_black.svg"; nothing while its code is on the way. */
export function pictureAt(path: string): Picture | undefined {
  const picture = known.value[path]
  if (!picture) void loadOtherPictures()
  return picture
}

export function loadOtherPictures(): Promise<void> {
  others ??= import('./other_pictures').then(
    ({ otherPictures }) => {
      known.value = { ...firstPictures, ...otherPictures }
    },
    () => {
      others = undefined
    },
  )
  return others
}
