import { create, type QRCode } from 'qrcode'
import { Spoken } from '../../../common/ui/spoken'
import { paymentFailure } from '../payment_request'

interface QrSymbolProps {
  /** What a scanner reads. */
  text: string
  size: number
}

/** Black squares on nothing, without a margin. */
export function QrSymbol({ text, size }: QrSymbolProps) {
  const modules = modulesOf(text)
  if (!modules) return <p role="alert">{paymentFailure}</p>
  return (
    <svg
      viewBox={`0 0 ${modules.size} ${modules.size}`}
      width={size}
      height={size}
      shape-rendering="crispEdges"
      role="img"
      aria-label={Spoken.qrCode}
    >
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
