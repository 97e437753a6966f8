import { signal } from '@preact/signals'
import { firstPictures } from './first_pictures'

export interface SvgPicture {
  /** The text of the SVG file. */
  drawing: string
  /** The colour of the parts for which the SVG file sets none. */
  color?: string
}

const known = signal(firstPictures)
let others: Promise<void> | undefined

/** Returns the picture for a path such as "assets/images/cross_black.svg". Undefined while it is loading. */
export function pictureAt(path: string): SvgPicture | undefined {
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
