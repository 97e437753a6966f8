import type { CropperSelection } from 'cropperjs'
import { useEffect, useRef, useState } from 'preact/hooks'
import { Page } from '../../app/page'
import { usePage } from '../../app/page_stack_view'
import { IconButton } from '../../common/ui/buttons/icon_button'
import { ColorUtils } from '../../common/ui/colors'
import './crop_page.css'
import { jpegOf } from './shrink'

/** Of the card. */
const preset = { name: '7:5', ratio: 7 / 5 }

/** On the screen. Drawn to nothing, the frame would hold no picture. */
const smallestFrame = 48

/** Lets the owner cut the card out of its photo. The frame begins around all of it and takes any shape. */
export function CropPage({ photo }: { photo: Blob }) {
  const page = usePage<Blob>()
  const stage = useRef<HTMLDivElement>(null)
  const [frame, setFrame] = useState<CropFrame>()
  useEffect(() => {
    let isGone = false
    const address = URL.createObjectURL(photo)
    openFrame(stage.current!, address).then(
      opened => isGone || setFrame(opened),
      error => {
        console.error(error)
        page.close()
      },
    )
    return () => {
      isGone = true
      URL.revokeObjectURL(address)
    }
  }, [page, photo])
  return (
    <Page
      title="Cropper"
      actions={
        <>
          <button type="button" class="crop-page-preset" onClick={() => frame?.takeShape(preset.ratio)}>
            {preset.name}
          </button>
          <IconButton
            class="crop-page-done"
            path="assets/icons/check.svg"
            label="Crop"
            onClick={async () => frame && page.close(await frame.crop())}
          />
        </>
      }
    >
      <div ref={stage} class="crop-page" />
    </Page>
  )
}

class CropFrame {
  constructor(
    private readonly selection: CropperSelection,
    /** Pixels of the photo for each one on the screen. */
    private readonly scale: number,
  ) {}

  /** The largest frame of this shape, in the middle of the photo. */
  takeShape(ratio: number) {
    const photo = this.selection.parentElement!.getBoundingClientRect()
    const width = Math.min(photo.width, photo.height * ratio)
    const height = width / ratio
    this.selection.$change((photo.width - width) / 2, (photo.height - height) / 2, width, height)
  }

  async crop(): Promise<Blob> {
    return jpegOf(await this.selection.$toCanvas({ width: Math.round(this.selection.width * this.scale) }))
  }
}

/** The cropper comes with the first photo. Its canvas has the photo's shape, so the frame can't leave the photo. */
async function openFrame(stage: HTMLElement, address: string): Promise<CropFrame> {
  const image = new Image()
  image.src = address
  const [{ Cropper }] = await Promise.all([import('cropperjs'), image.decode()])
  const { naturalWidth: width, naturalHeight: height } = image
  stage.style.setProperty('--shape', String(width / height))
  const cropper = new Cropper(image, { container: stage, template })
  const selection = cropper.getCropperSelection()!
  selection.addEventListener('change', event => {
    const { width, height } = (event as CustomEvent<{ width: number; height: number }>).detail
    if (Math.min(width, height) < smallestFrame) event.preventDefault()
  })
  await cropper.getCropperImage()!.$ready()
  return new CropFrame(selection, width / selection.parentElement!.getBoundingClientRect().width)
}

/** The corners last: they lie above the edges. */
const handles = ['n', 'e', 's', 'w', 'ne', 'nw', 'se', 'sw']
const template = `
<cropper-canvas theme-color="${ColorUtils.primary}">
  <cropper-image initial-fit="contain"></cropper-image>
  <cropper-shade hidden></cropper-shade>
  <cropper-selection initial-coverage="1" min-inset="0" movable resizable outlined precise>
    <cropper-handle action="move" plain></cropper-handle>
    ${handles.map(side => `<cropper-handle action="${side}-resize"></cropper-handle>`).join('')}
  </cropper-selection>
</cropper-canvas>`
