import { useState } from 'preact/hooks'
import { pageStack } from '../../../app/page_stack'
import { IconButton } from '../buttons/icon_button'
import { Labels } from '../labels'
import { askBeforeLeaving } from './ask_before_leaving'
import { FieldForm } from './field_form'
import { TextInput, type TextInputProps } from './text_input'
import './text_sheet.css'

interface TextSheetProps extends Pick<TextInputProps, 'kind' | 'isLong'> {
  title: string
  hint: string
  initialText?: string | undefined
  /** True if the button is green even without a text. `save` decides whether it accepts an empty text. */
  mayBeEmpty?: boolean
  /** Saves the text. If it returns false, the sheet stays open with the typed text. */
  save: (text: string) => boolean | Promise<boolean>
}

/** Opens a sheet with a text field. Resolves with the saved text, or undefined if none was saved. */
export function openTextSheet(props: TextSheetProps): Promise<string | undefined> {
  const form = new FieldForm()
  const sheet = pageStack.openDialog<string>(
    ({ close }) => <TextSheet {...props} form={form} onSaved={close} onLeave={pageStack.back} />,
    { shape: 'sheet', label: props.title },
  )
  askBeforeLeaving(sheet, form)
  return sheet.result
}

function TextSheet({
  title,
  hint,
  initialText = '',
  mayBeEmpty,
  save,
  form,
  onSaved,
  onLeave,
  ...field
}: TextSheetProps & { form: FieldForm; onSaved: (text: string) => void; onLeave: () => void }) {
  const [text, setText] = useState(initialText)
  const type = (typed: string) => {
    form.touch()
    setText(typed)
  }
  const submit = async (event: Event) => {
    event.preventDefault()
    if (await save(text)) onSaved(text)
  }
  return (
    <form class="text-sheet" onSubmit={submit}>
      <IconButton
        class="text-sheet-close"
        path="assets/images/cross_black.svg"
        label={Labels.close}
        onClick={onLeave}
      />
      <h2>{title}</h2>
      <TextInput {...field} startsTyping text={text} onText={type} placeholder={hint} aria-label={title} />
      <button type="submit" class={text || mayBeEmpty ? 'green-button' : 'green-button idle'}>
        সেভ করুন
      </button>
    </form>
  )
}
