import { create } from 'qrcode'

interface QrSymbolProps {
  /** What a scanner reads. */
  text: string
  size: number
}

/** Black squares on nothing, without a margin. */
export function QrSymbol({ text, size }: QrSymbolProps) {
  const { modules } = create(text, { errorCorrectionLevel: 'L' })
  return (
    <svg
      viewBox={`0 0 ${modules.size} ${modules.size}`}
      width={size}
      height={size}
      shape-rendering="crispEdges"
      role="img"
      aria-label="qr code"
    >
      <path d={squares(modules)} />
    </svg>
  )
}

/** One path for all: between shapes of their own, hairlines would show. */
function squares({ size, data }: { size: number; data: Uint8Array }): string {
  return Array.from(data, (isBlack, index) =>
    isBlack ? `M${index % size} ${Math.floor(index / size)}h1v1h-1z` : '',
  ).join('')
}
