import { useState } from 'preact/hooks'
import type { Handle } from '../../../../app/page_stack'
import { IconButton } from '../../../../common/ui/buttons/icon_button'
import { Spoken } from '../../../../common/ui/spoken'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import './note_sheet.css'

const hint = 'অর্ডারের নোট লিখুন '

interface NoteSheetProps {
  initialNote: string
  onSave: (note: string) => Promise<boolean>
  sheet: Handle
}

/** Stays open, with all that was typed, until the note is saved. */
export function NoteSheet({ initialNote, onSave, sheet }: NoteSheetProps) {
  const [note, setNote] = useState(initialNote)
  const save = async (event: Event) => {
    event.preventDefault()
    if (note === '') ToastUtils.instance.showError(hint)
    else if (await onSave(note)) sheet.close()
  }
  return (
    <form class="note-sheet" onSubmit={save}>
      <IconButton
        class="note-sheet-close"
        path="assets/images/cross_black.svg"
        label={Spoken.close}
        onClick={() => sheet.close()}
      />
      <h2>{' নোট '}</h2>
      <textarea
        autofocus
        rows={3}
        aria-label={hint}
        placeholder={hint}
        value={note}
        onInput={event => setNote(event.currentTarget.value)}
      />
      <button type="submit" class={note === '' ? 'note-sheet-save empty' : 'note-sheet-save'}>
        সেভ করুন
      </button>
    </form>
  )
}
