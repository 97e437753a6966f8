import { latinDigits } from '../../formats/amounts'
import { type EditingValue, type InputFormatter, partsOf } from './input_formatters'

/** One line, or several. */
export type TextElement = HTMLInputElement & HTMLTextAreaElement

/**
 * Lets the formatters decide what the field takes, for as long as it stands. An edit is judged after it has happened,
 * because an Android keyboard that composes a word can't be stopped before. The page's own `onInput` runs later: it
 * sees the text that the field took, and hears nothing of an edit that was refused.
 */
export function refuseEdits(field: TextElement, formatters: readonly InputFormatter[]) {
  let before = read(field)
  let found = before.text
  /** Where the last edit was refused, until the owner taps the field or changes it. */
  let refused: EditingValue | undefined
  field.addEventListener('focus', () => {
    found = field.value
  })
  field.addEventListener('click', () => {
    refused = undefined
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
      const lacksItsLetter =
        refused && isSame(refused, before) && beginsWithSign(partsOf(before.text, edited.text).typed)
      const taken = lacksItsLetter
        ? before
        : formatters.reduce((value, formatter) => formatter.formatEditUpdate(before, value, found), edited)
      refused = taken === before ? before : undefined
      // A keyboard that composes a number in its own digits keeps them until it ends: of a word that changes under its
      // hands, it would type the beginning twice.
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

/** Signs stand on the letter before them. Those of a refused letter would land on the one that the field has. */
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
