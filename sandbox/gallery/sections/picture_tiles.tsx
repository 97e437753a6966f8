import { signal } from '@preact/signals'
import { PlatformConnection } from '../../../src/common/host/platform_connection'
import { PictureSlot } from '../../../src/common/ui/form/picture_slot'
import { PictureTile } from '../../../src/common/ui/form/picture_tile'
import { PicturePreview } from '../../../src/common/ui/images/picture_preview'
import type { Picture } from '../../../src/platform/pictures'
import { Specimen, Trigger } from '../gallery'

export const title = 'Pictures in a form'

const stored = '/pictures/shop.png'
const slot = signal<Picture | undefined>(undefined)
const pictures = signal<readonly (Picture | string)[]>([stored])

export function Section() {
  const last = pictures.value.at(-1)
  return (
    <>
      <Trigger name="selectImage" onClick={pick} />
      <Specimen name="PictureSlot" onSheet>
        <PictureSlot label="New" controller={slot} />
        <PictureSlot label="Saved" controller={slot} url={stored} isCard />
      </Specimen>
      <Specimen name="PictureTile" onSheet>
        <div style={{ display: 'flex', gap: '20px', padding: '12px 20px 0 0', overflowX: 'auto' }}>
          {pictures.value.map(picture => (
            <PictureTile
              key={picture}
              picture={picture}
              onRemove={() => {
                pictures.value = pictures.value.filter(other => other !== picture)
              }}
            />
          ))}
        </div>
      </Specimen>
      {typeof last === 'object' && (
        <Specimen name="PicturePreview" onSheet>
          <div style={{ width: '120px', height: '120px' }}>
            <PicturePreview picture={last} />
          </div>
        </Specimen>
      )}
    </>
  )
}

async function pick() {
  const picture = await new PlatformConnection().selectImage()
  if (picture) pictures.value = [...pictures.value, picture]
}
