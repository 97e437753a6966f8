import { latinDigits } from '../../formats/amounts'
import { type EditingValue, type InputFormatter, partsOf } from './input_formatters'

/** An `<input>` or a `<textarea>`. */
export type TextElement = HTMLInputElement & HTMLTextAreaElement

/**
 * Applies the formatters to every edit of the field. They run after the edit, because an edit by an Android
 * keyboard that is composing a word can't be prevented. The page's `onInput` runs later: it gets the
 * formatted text, and isn't called for a refused edit.
 */
export function applyFormatters(field: TextElement, formatters: readonly InputFormatter[]) {
  let before = read(field)
  let found = before.text
  /** The value before the last edit, if that was refused. Undefined again after the owner taps the field. */
  let refused: EditingValue | undefined
  field.addEventListener('focus', () => {
    found = field.value
  })
  field.addEventListener('click', () => {
    refused = undefined
  })
  // While a keyboard composes a word, the browser selects the whole word before each edit. `before` therefore
  // keeps the cursor from the last edit, or from the start of the word.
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
      const lacksItsLetter =
        refused && isSame(refused, before) && beginsWithSign(partsOf(before.text, edited.text).typed)
      const taken = lacksItsLetter
        ? before
        : formatters.reduce((value, formatter) => formatter.formatEditUpdate(before, value, found), edited)
      refused = taken === before ? before : undefined
      // Bengali digits are converted only after the keyboard has finished composing. If the text changed
      // earlier, the keyboard would type its beginning twice.
      const isLeftAlone = event.isComposing && isInOtherDigits(edited.text, taken.text)
      if (taken !== edited && !isLeftAlone) write(field, taken)
      if (taken.text === before.text) event.stopImmediatePropagation()
      before = taken
    },
    { capture: true },
  )
  field.addEventListener('compositionend', () => {
    if (isInOtherDigits(field.value, before.text)) write(field, before)
  })
}

const isInOtherDigits = (typed: string, taken: string) => typed !== taken && latinDigits(typed) === taken

/**
 * Returns true if the text begins with a sign that belongs to the letter before it, such as a vowel sign. If
 * that letter was refused, the sign would otherwise be added to another letter.
 */
const beginsWithSign = (text: string) => /^\p{M}/u.test(text)

function isSame(one: EditingValue, other: EditingValue) {
  return one.text === other.text && one.start === other.start && one.end === other.end
}

function read(field: TextElement): EditingValue {
  const { value: text } = field
  return { text, start: field.selectionStart ?? text.length, end: field.selectionEnd ?? text.length }
}

function write(field: TextElement, { text, start, end }: EditingValue) {
  if (field.value !== text) field.value = text
  field.setSelectionRange(start, end)
}
