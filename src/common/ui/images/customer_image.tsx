import { ImageLoading } from './image_loading'

/** A customer's photo, or a person where there is none. */
export function CustomerImage({ url, size = 48 }: { url: string | undefined; size?: number }) {
  return (
    <ImageLoading
      url={url}
      placeholder="assets/images/pos/person.svg"
      width={size}
      height={size}
      radius={size / 2}
    />
  )
}
