import { useState } from 'preact/hooks'
import { pageStack } from '../../../app/page_stack'
import { IconButton } from '../buttons/icon_button'
import { Spoken } from '../spoken'
import { askBeforeLeaving } from './ask_before_leaving'
import { FieldForm } from './field_form'
import { TextInput, type TextInputProps } from './text_input'
import './text_sheet.css'

interface TextSheetProps extends Pick<TextInputProps, 'kind' | 'isLong'> {
  title: string
  hint: string
  initialText?: string | undefined
  /** Only colours the button, which is grey without a text. `save` decides. */
  mayBeEmpty?: boolean
  /** False leaves the sheet as it is, with all that was typed. */
  save: (text: string) => boolean | Promise<boolean>
}

/** Asks for one text. Gives it once it is saved, and nothing when the sheet is closed without. */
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
        label={Spoken.close}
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
