import { useState } from 'preact/hooks'
import { pageStack } from '../../../app/page_stack'
import { IconButton } from '../buttons/icon_button'
import { Spoken } from '../spoken'
import './text_sheet.css'

interface TextSheetProps {
  title: string
  hint: string
  initialText?: string | undefined
  /** The field takes several lines. */
  isLong?: boolean
  /** Only colours the button, which is grey without a text. `save` decides. */
  mayBeEmpty?: boolean
  /** False leaves the sheet as it is, with all that was typed. */
  save: (text: string) => boolean | Promise<boolean>
}

/** Asks for one text. Gives it once it is saved, and nothing when the sheet is closed without. */
export function openTextSheet(props: TextSheetProps): Promise<string | undefined> {
  return pageStack.openDialog<string>(({ close }) => <TextSheet {...props} onClose={close} />, {
    shape: 'sheet',
    label: props.title,
  }).result
}

function TextSheet({
  title,
  hint,
  initialText = '',
  isLong,
  mayBeEmpty,
  save,
  onClose,
}: TextSheetProps & { onClose: (text?: string) => void }) {
  const [text, setText] = useState(initialText)
  const submit = async (event: Event) => {
    event.preventDefault()
    if (await save(text)) onClose(text)
  }
  const field = {
    autofocus: true,
    'aria-label': title,
    placeholder: hint,
    value: text,
    onInput: (event: { currentTarget: { value: string } }) => setText(event.currentTarget.value),
  }
  return (
    <form class="text-sheet" onSubmit={submit}>
      <IconButton
        class="text-sheet-close"
        path="assets/images/cross_black.svg"
        label={Spoken.close}
        onClick={() => onClose()}
      />
      <h2>{title}</h2>
      {isLong ? (
        <textarea rows={3} {...field} />
      ) : (
        <input type="text" autocomplete="off" enterkeyhint="done" {...field} />
      )}
      <button type="submit" class={text || mayBeEmpty ? 'text-sheet-save' : 'text-sheet-save empty'}>
        সেভ করুন
      </button>
    </form>
  )
}
