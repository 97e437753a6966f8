import {
  amountPattern,
  DecimalTextInputFormatter,
  type EditingValue,
  type InputFormatter,
  RegExInputFormatter,
} from './input_formatters'

/** One line, or several. */
type TextField = HTMLElement &
  Pick<HTMLInputElement, 'value' | 'selectionStart' | 'selectionEnd' | 'setSelectionRange'>

/**
 * Ties formatters to a field: `<input ref={amountFilter} inputMode="decimal" />`. Make a filter once, outside the
 * view, so that every drawing passes the same one.
 *
 * An edit is judged after it has happened, because an Android keyboard that composes a word can't be stopped
 * before. The page's own `onInput` runs later: it sees the text that the field took, and hears nothing of an edit
 * that was refused.
 */
export function inputFilter(...formatters: InputFormatter[]) {
  return (field: TextField | null) => {
    if (!field) return
    let before = read(field)
    let found = before.text
    field.addEventListener('focus', () => {
      found = field.value
    })
    // While a keyboard composes, the browser marks the whole word before each edit: then the cursor of the last
    // edit counts, or that at the start of the word.
    field.addEventListener('compositionstart', () => {
      before = read(field)
    })
    field.addEventListener('beforeinput', event => {
      if (!event.isComposing) before = read(field)
    })
    field.addEventListener(
      'input',
      event => {
        const edited = read(field)
        const taken = formatters.reduce(
          (value, formatter) => formatter.formatEditUpdate(before, value, found),
          edited,
        )
        if (taken !== edited) write(field, taken)
        if (taken.text === before.text) event.stopImmediatePropagation()
        before = taken
      },
      { capture: true },
    )
  }
}

/** Prices, quantities, percentages: at most two decimals. */
export const amountFilter = inputFilter(
  new DecimalTextInputFormatter(2),
  RegExInputFormatter.withRegex(amountPattern),
)

/** Weights and VAT: as many decimals as are typed. */
export const numberFilter = inputFilter(RegExInputFormatter.withRegex(amountPattern))

function read(field: TextField): EditingValue {
  const { value: text } = field
  return { text, start: field.selectionStart ?? text.length, end: field.selectionEnd ?? text.length }
}

function write(field: TextField, { text, start, end }: EditingValue) {
  if (field.value !== text) field.value = text
  field.setSelectionRange(start, end)
}
