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

/**
 * Shows `children` with a button: "edit" next to a value, "submit" next to a text field. The keyboard's
 * "done" key submits as well.
 */
export function EditableRow({ isEditing, onAction, children }: EditableRowProps) {
  const submit = (event: Event) => {
    event.preventDefault()
    // The submit button appears in the same place, where a hurried second tap would press it.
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

/** Shows the text field of an `EditableRow`, and opens the keyboard. */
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
