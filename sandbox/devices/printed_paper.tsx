import { useLayoutEffect, useRef } from 'preact/hooks'
import type { TerminalCommand } from '../../src/platform/printer'
import type { Printout } from './esc_pos_reader'
import './printed_paper.css'
import { type PrintedPaper, paperWidth } from './printer'

export function PrintedPaperView({ paper }: { paper: PrintedPaper }) {
  return 'printout' in paper ? (
    <Ticket printout={paper.printout} />
  ) : (
    <TerminalPaper commands={paper.commands} />
  )
}

function Ticket({ printout }: { printout: Printout }) {
  const canvas = useRef<HTMLCanvasElement>(null)
  useLayoutEffect(() => {
    const context = canvas.current?.getContext('2d')
    if (context) draw(printout, context)
  }, [printout])
  return (
    <figure class="printed-paper">
      <canvas ref={canvas} width={paperWidth} height={printout.height} aria-label="Receipt" />
      {printout.problem && <figcaption>{printout.problem}</figcaption>}
    </figure>
  )
}

function draw({ parts }: Printout, context: CanvasRenderingContext2D) {
  context.font = '20px monospace'
  context.textBaseline = 'top'
  for (const part of parts) {
    const { left, top } = part
    if (part.kind === 'text') {
      for (const [index, character] of [...part.text].entries()) {
        context.fillText(character, left + index * 12, top + 2)
      }
    } else if (part.kind === 'cut') {
      context.setLineDash([6, 6])
      context.strokeRect(0, top - 1, paperWidth, 0)
    } else {
      for (let y = 0; y < part.height; y += 1) {
        for (let x = 0; x < part.width; x += 1)
          if (part.isBlack(x, y)) context.fillRect(left + x, top + y, 1, 1)
      }
    }
  }
}

/** Shows the receipt of a sales terminal as text, since the terminal's own font has all letters. */
function TerminalPaper({ commands }: { commands: TerminalCommand[] }) {
  return (
    <figure class="printed-paper terminal" style={{ width: `${paperWidth}px` }} aria-label="Receipt">
      {commands.map((command, index) => (
        <TerminalLine key={index} command={command} />
      ))}
    </figure>
  )
}

function TerminalLine({ command }: { command: TerminalCommand }) {
  if (command.kind === 'feed') return <div style={{ height: `${command.lines * 30}px` }} />
  if (command.kind === 'text') {
    const { size = 24, alignment = 'left', isBold = false } = command.style ?? {}
    const weight = isBold ? 700 : 400
    return <p style={{ fontSize: `${size}px`, textAlign: alignment, fontWeight: weight }}>{command.text}</p>
  }
  const all = command.columns.reduce((width, column) => width + column.width, 0)
  return (
    <p class="row">
      {command.columns.map((column, index) => (
        <span key={index} style={{ width: `${(column.width / all) * 100}%`, textAlign: column.alignment }}>
          {column.text}
        </span>
      ))}
    </p>
  )
}
