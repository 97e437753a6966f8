import { type EditingValue, type InputFormatter, LengthFormatter, partsOf } from './input_formatters'

/** An `<input>` or a `<textarea>`. */
export type TextElement = HTMLInputElement & HTMLTextAreaElement

/**
 * Applies the formatters to every edit of the field. They run after the edit, because an edit by an Android
 * keyboard that is composing a word can't be prevented. The page's `onInput` runs later: it gets the
 * formatted text, and isn't called for a refused edit.
 *
 * Returns a function that reads the formatted text. The field itself may still have the text as it was typed.
 */
export function applyFormatters(field: TextElement, formatters: readonly InputFormatter[]): () => string {
  const hasOnlyLimit = formatters.every(formatter => formatter instanceof LengthFormatter)
  let before = read(field)
  let found = before.text
  /** The value before the last edit, if that was refused. Undefined again after the owner taps the field. */
  let refused: EditingValue | undefined
  /** The text of a keyboard that is still composing, if `before` has to replace it afterwards. */
  let composed: string | undefined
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
    if (!event.isComposing && field.value !== composed) before = read(field)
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
      // A text is converted or refused only after the keyboard has finished composing. If it changed earlier,
      // the keyboard would type its beginning twice. Only a full text field refuses letters at once: the owner
      // would otherwise see them until the word is finished, and lose them then.
      const isLeftAlone = event.isComposing && !hasOnlyLimit && taken.text !== edited.text
      composed = isLeftAlone ? edited.text : undefined
      if (taken !== edited && !isLeftAlone) write(field, taken)
      if (taken.text === before.text) event.stopImmediatePropagation()
      before = taken
    },
    { capture: true },
  )
  field.addEventListener('compositionend', () => {
    if (field.value === composed) write(field, before)
  })
  return () => (field.value === composed ? before.text : field.value)
}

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
