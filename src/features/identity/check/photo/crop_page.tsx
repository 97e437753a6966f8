import type { CropperSelection } from 'cropperjs'
import { useEffect, useRef, useState } from 'preact/hooks'
import { Page } from '../../../../app/page'
import { usePage } from '../../../../app/page_stack_view'
import { IconButton } from '../../../../common/ui/buttons/icon_button'
import { Labels } from '../../../../common/ui/labels'
import './crop_page.css'
import { jpegOf } from './shrink'

/** The shape of an ID card. */
const preset = { name: '7:5', ratio: 7 / 5 }

/** The least width and height of the frame in pixels. An empty frame would give no picture. */
const smallestFrame = 48

/** Lets the owner cut the card out of the photo. At first, the frame contains the whole photo. */
export function CropPage({ photo }: { photo: Blob }) {
  const page = usePage<Blob>()
  const stage = useRef<HTMLDivElement>(null)
  const [frame, setFrame] = useState<CropFrame>()
  useEffect(() => {
    const address = URL.createObjectURL(photo)
    const open = () => openFrame(stage.current!, address).then(setFrame, leave)
    const leave = (error: unknown) => {
      console.error(error)
      page.close()
    }
    // Runs at once, and again each time the phone is turned.
    const size = new ResizeObserver(open)
    size.observe(stage.current!)
    return () => {
      size.disconnect()
      URL.revokeObjectURL(address)
    }
  }, [page, photo])
  return (
    <Page title="Cropper" actions={frame && <FrameActions frame={frame} onCrop={page.close} />}>
      <div ref={stage} class="crop-page" />
    </Page>
  )
}

function FrameActions({ frame, onCrop }: { frame: CropFrame; onCrop: (photo: Blob) => void }) {
  return (
    <>
      <button type="button" class="crop-page-preset" onClick={() => frame.takeShape(preset.ratio)}>
        {preset.name}
      </button>
      <IconButton
        class="crop-page-done"
        path="assets/icons/check.svg"
        label={Labels.crop}
        onClick={async () => onCrop(await frame.crop())}
      />
    </>
  )
}

class CropFrame {
  constructor(
    private readonly selection: CropperSelection,
    private readonly photoWidth: number,
  ) {}

  /** Makes the frame as large as possible with this shape, in the middle of the photo. */
  takeShape(ratio: number) {
    const { width: right, height: bottom } = this.#shownPhoto
    const width = Math.min(right, bottom * ratio)
    const height = width / ratio
    this.selection.$change((right - width) / 2, (bottom - height) / 2, width, height)
  }

  /** Returns the framed part of the photo in full resolution. */
  async crop(): Promise<Blob> {
    const width = (this.selection.width / this.#shownPhoto.width) * this.photoWidth
    return jpegOf(await this.selection.$toCanvas({ width: Math.round(width) }))
  }

  get #shownPhoto() {
    return this.selection.parentElement!.getBoundingClientRect()
  }
}

/** Shows the photo in the cropper. The canvas has the photo's shape, so the frame can't leave the photo. */
async function openFrame(stage: HTMLElement, address: string): Promise<CropFrame> {
  const image = new Image()
  image.src = address
  // Without this text, the cropper gives the picture an English name.
  image.alt = Labels.picture
  const [{ Cropper }] = await Promise.all([import('cropperjs'), image.decode()])
  stage.style.setProperty('--shape', String(image.naturalWidth / image.naturalHeight))
  stage.replaceChildren()
  const selection = new Cropper(image, { container: stage, template }).getCropperSelection()!
  selection.addEventListener('change', event => {
    const { width, height } = (event as CustomEvent<{ width: number; height: number }>).detail
    if (Math.min(width, height) < smallestFrame) event.preventDefault()
  })
  return new CropFrame(selection, image.naturalWidth)
}

/** The corners come last, so that they are above the edges. */
const handles = ['n', 'e', 's', 'w', 'ne', 'nw', 'se', 'sw']
const template = `
<cropper-canvas theme-color="var(--primary)">
  <cropper-image initial-fit="contain"></cropper-image>
  <cropper-shade hidden></cropper-shade>
  <cropper-selection initial-coverage="1" min-inset="0" movable resizable outlined precise>
    <cropper-handle action="move" plain></cropper-handle>
    ${handles.map(side => `<cropper-handle action="${side}-resize"></cropper-handle>`).join('')}
  </cropper-selection>
</cropper-canvas>`
