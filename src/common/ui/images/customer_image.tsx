import { NetworkImage } from './network_image'

/** Shows a customer's photo, or an icon if there is none. */
export function CustomerImage({ url, size = 48 }: { url: string | undefined; size?: number }) {
  return (
    <NetworkImage url={url} placeholder="assets/images/pos/person.svg" width={size} height={size} isRound />
  )
}
