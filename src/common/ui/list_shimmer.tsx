import type { JSX } from 'preact'
import './list_shimmer.css'
import { Labels } from './labels'

export type ShimmerType = 'transaction' | 'category' | 'summary'

/** Shows grey placeholder rows until the first reply of a list. */
export function ListShimmer({ type, count = 7 }: { type: ShimmerType; count?: number }) {
  const Row = rows[type]
  return (
    <div class="list-shimmer" role="progressbar" aria-label={Labels.loading}>
      {Array.from({ length: count }, (_, index) => (
        <div key={index} class={`list-shimmer-row ${type}`}>
          <Row />
        </div>
      ))}
    </div>
  )
}

const rows: Record<ShimmerType, () => JSX.Element> = {
  transaction: () => (
    <>
      <Circle size={24} />
      <div class="list-shimmer-lines">
        <Bar width="120px" height={12} />
        <Bar width="288px" height={8} />
        <Bar width="48px" height={12} />
      </div>
    </>
  ),
  category: () => (
    <>
      <Circle size={32} />
      <Bar width="160px" height={16} />
    </>
  ),
  summary: () => (
    <>
      <Circle size={32} />
      <Bar width="232px" height={16} />
      <Bar width="40px" height={16} />
    </>
  ),
}

function Circle({ size }: { size: number }) {
  return <i style={{ flex: 'none', width: `${size}px`, height: `${size}px`, borderRadius: '50%' }} />
}

function Bar({ width, height }: { width: string; height: number }) {
  return <i style={{ width, height: `${height}px` }} />
}
