import { create, type QRCode } from 'qrcode'
import { Labels } from '../../../common/ui/labels'
import { paymentFailure } from '../payment_request'

interface QrSymbolProps {
  /** The text that a scanner reads. */
  text: string
  /** The width and height, including the white margin. */
  size: number
}

/** The width of the white margin, in squares of the code. Scanners need it to find the code. */
const margin = 4

/** Draws a QR code with its own white background: phones that darken all pages leave drawings as they are. */
export function QrSymbol({ text, size }: QrSymbolProps) {
  const modules = modulesOf(text)
  if (!modules) return <p role="alert">{paymentFailure}</p>
  const width = modules.size + 2 * margin
  return (
    <svg
      viewBox={`${-margin} ${-margin} ${width} ${width}`}
      width={size}
      height={size}
      shape-rendering="crispEdges"
      role="img"
      aria-label={Labels.qrCode}
    >
      <path fill="#fff" d={`M${-margin} ${-margin}h${width}v${width}h${-width}z`} />
      <path d={squares(modules)} />
    </svg>
  )
}

/** Returns undefined if the text is too long for a QR code, which holds about 2,900 letters. */
function modulesOf(text: string): QRCode['modules'] | undefined {
  try {
    return create(text, { errorCorrectionLevel: 'L' }).modules
  } catch (error) {
    console.error(error)
    return undefined
  }
}

/** Returns one path for all squares. Separate shapes would have thin lines between them. */
function squares({ size, data }: { size: number; data: Uint8Array }): string {
  return Array.from(data, (isBlack, index) =>
    isBlack ? `M${index % size} ${Math.floor(index / size)}h1v1h-1z` : '',
  ).join('')
}
