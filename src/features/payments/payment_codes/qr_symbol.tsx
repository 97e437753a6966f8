import { create, type QRCode } from 'qrcode'
import { Spoken } from '../../../common/ui/spoken'
import { paymentFailure } from '../payment_request'

interface QrSymbolProps {
  /** What a scanner reads. */
  text: string
  /** With its margin. */
  size: number
}

/** So many squares of white have to stand around a code, or scanners don't find it. */
const margin = 4

/** The white below the squares belongs to the drawing: phones that darken all pages leave drawings as they are. */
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
      aria-label={Spoken.qrCode}
    >
      <path fill="#fff" d={`M${-margin} ${-margin}h${width}v${width}h${-width}z`} />
      <path d={squares(modules)} />
    </svg>
  )
}

/** Nothing for more than a symbol holds, which is some 2,900 letters. */
function modulesOf(text: string): QRCode['modules'] | undefined {
  try {
    return create(text, { errorCorrectionLevel: 'L' }).modules
  } catch (error) {
    console.error(error)
    return undefined
  }
}

/** One path for all: between shapes of their own, hairlines would show. */
function squares({ size, data }: { size: number; data: Uint8Array }): string {
  return Array.from(data, (isBlack, index) =>
    isBlack ? `M${index % size} ${Math.floor(index / size)}h1v1h-1z` : '',
  ).join('')
}
