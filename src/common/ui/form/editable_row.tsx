import type { Signal } from '@preact/signals'
import type { ComponentChildren } from 'preact'
import { shieldFromTaps } from '../../../app/tap_shield'
import './editable_row.css'
import { TextInput, type TextInputProps } from './text_input'

interface EditableRowProps {
  isEditing: boolean
  onAction: () => void
  children: ComponentChildren
}

/** A value that is shown, or typed and submitted, in place. The keyboard's own "done" key submits as well. */
export function EditableRow({ isEditing, onAction, children }: EditableRowProps) {
  const submit = (event: Event) => {
    event.preventDefault()
    // The second tap of a hurried thumb would submit what stands there.
    if (!isEditing) shieldFromTaps()
    onAction()
  }
  return (
    <form class="editable-row" onSubmit={submit}>
      {children}
      <button type="submit">{isEditing ? 'সাবমিট' : 'এডিট'}</button>
    </form>
  )
}

interface EditableTextProps extends Pick<TextInputProps, 'kind' | 'most'> {
  text: Signal<string>
  hint: string
}

/** The keyboard opens with it: whoever has asked for the field wants to type. */
export function EditableText({ text, hint, ...more }: EditableTextProps) {
  return (
    <TextInput
      {...more}
      startsTyping
      placeholder={hint}
      aria-label={hint}
      text={text.value}
      onText={typed => {
        text.value = typed
      }}
    />
  )
}
