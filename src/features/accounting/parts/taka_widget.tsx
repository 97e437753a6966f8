import type { ComponentChildren } from 'preact'
import './taka_widget.css'

export type Sign = 'plus' | 'minus'

interface TakaWidgetProps {
  /** The amount as text; a "-" in it is shown before the taka sign. */
  value: string
  /** Replaces the text of the amount. */
  valueChild?: ComponentChildren
  alignment?: 'start' | 'center' | 'end'
  sign?: Sign
}

/** Shows an amount as "৳ ২৫০" or "-৳ ২৫০". */
export function TakaWidget(props: TakaWidgetProps) {
  const isNegative = props.sign === 'minus' || props.value.includes('-')
  return (
    <span class="taka-widget" style={{ justifyContent: props.alignment ?? 'start' }}>
      <span class="taka-widget-sign">{isNegative ? '-৳ ' : '৳ '}</span>
      {props.valueChild ?? (
        <span class="taka-widget-value">{isNegative ? props.value.replace('-', '') : props.value}</span>
      )}
    </span>
  )
}
