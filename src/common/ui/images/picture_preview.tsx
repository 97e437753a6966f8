import { useEffect, useState } from 'preact/hooks'
import type { Picture } from '../../../platform/pictures'
import './picture_preview.css'

/** Shows a picture that the owner has just picked. It fills its container. */
export function PicturePreview({ picture }: { picture: Picture }) {
  const [address, setAddress] = useState<string>()
  useEffect(() => {
    const made = URL.createObjectURL(picture.bytes)
    setAddress(made)
    return () => URL.revokeObjectURL(made)
  }, [picture])
  return <img class="picture-preview" src={address} alt="" />
}
