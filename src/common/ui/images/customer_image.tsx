import { ImageLoading } from './image_loading'

/** A customer's photo, or a person where there is none. */
export function CustomerImage({ url }: { url: string | undefined }) {
  return (
    <ImageLoading url={url} placeholder="assets/images/pos/person.svg" width={48} height={48} radius={24} />
  )
}
