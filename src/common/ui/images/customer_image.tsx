import { NetworkImage } from './network_image'

/** A customer's photo, or a person where there is none. */
export function CustomerImage({ url, size = 48 }: { url: string | undefined; size?: number }) {
  return <NetworkImage url={url} standIn="assets/images/pos/person.svg" width={size} height={size} isRound />
}
