import type { Alignment, TerminalColumn, TerminalCommand } from '../../platform/printer'
import { realText } from '../api/json_text'
import type { ReceiptContent, ReceiptLine } from './receipt_content'

/** Returns a receipt for a terminal's built-in printer, which has 30 characters per line and no cutter. */
export function terminalReceipt({ heading, body, closing }: ReceiptContent): TerminalCommand[] {
  return [
    ...heading.flatMap(commandsOf),
    { kind: 'feed', lines: 1 },
    ...body.flatMap(commandsOf),
    { kind: 'feed', lines: 2 },
    ...closing.flatMap(commandsOf),
    { kind: 'feed', lines: 4 },
  ]
}

function commandsOf(line: ReceiptLine): TerminalCommand[] {
  switch (line.kind) {
    case 'text':
      return [styledText(line.text, line.isCentered ? 'center' : 'left', line.look !== undefined)]
    case 'separator':
      return [{ kind: 'text', text: '-'.repeat(31) }]
    case 'item':
      return [
        styledText(line.name, 'left', false),
        row([realText(line.quantity), 4], ['x', 1], [line.price, 10], [line.amount, 15, 'right']),
      ]
    case 'amount':
      return [row([line.label, 15], [line.value, 15, 'right'])]
  }
}

function styledText(text: string, alignment: Alignment, isBold: boolean): TerminalCommand {
  return { kind: 'text', text, style: { size: 24, alignment, isBold } }
}

function row(...columns: [text: string, width: number, alignment?: Alignment][]): TerminalCommand {
  return {
    kind: 'row',
    columns: columns.map(([text, width, alignment = 'left']): TerminalColumn => ({ text, width, alignment })),
  }
}
