import type { Signal } from '@preact/signals'
import type { ComponentChildren } from 'preact'
import './editable_row.css'

interface EditableRowProps {
  isEditing: boolean
  onAction: () => void
  children: ComponentChildren
}

/** A value that is shown, or typed and submitted, in place. The keyboard's own "done" key submits as well. */
export function EditableRow({ isEditing, onAction, children }: EditableRowProps) {
  const submit = (event: Event) => {
    event.preventDefault()
    onAction()
  }
  return (
    <form class="editable-row" onSubmit={submit}>
      {children}
      <button type="submit">{isEditing ? 'সাবমিট' : 'এডিট'}</button>
    </form>
  )
}

interface EditableTextProps {
  text: Signal<string>
  hint: string
  keyboard?: 'text' | 'decimal'
  ref?: (field: HTMLInputElement | null) => void
}

export function EditableText({ text, hint, keyboard = 'text', ref }: EditableTextProps) {
  return (
    <input
      ref={ref}
      value={text.value}
      placeholder={hint}
      aria-label={hint}
      inputMode={keyboard}
      autocomplete="off"
      onInput={event => {
        text.value = event.currentTarget.value
      }}
    />
  )
}
