import { Button } from '../../../common/ui/buttons/button'
import { IconButton } from '../../../common/ui/buttons/icon_button'
import { openTextSheet } from '../../../common/ui/form/text_sheet'
import { Labels } from '../../../common/ui/labels'
import { toasts } from '../../../common/ui/toasts/toasts'

const hint = 'অর্ডারের নোট লিখুন '

interface NoteSectionProps {
  note: string | undefined
  /** Resolves with true if the note was saved. */
  onSave: (note: string) => Promise<boolean>
}

export function NoteSection({ note, onSave }: NoteSectionProps) {
  const edit = () =>
    openTextSheet({ title: ' নোট ', hint, initialText: note, isLong: true, save: saveUnlessEmpty })
  const saveUnlessEmpty = (text: string) => {
    if (text !== '') return onSave(text)
    toasts.showError(hint)
    return false
  }
  if (note !== undefined) {
    return (
      <section class="order-details-note">
        <h2>Note</h2>
        <p class="order-details-row">
          <span class="order-details-note-text can-copy">{note}</span>
          <IconButton
            path="assets/images/edit_pen.svg"
            label={Labels.editNote}
            size={20}
            color="var(--primary)"
            onClick={edit}
          />
        </p>
      </section>
    )
  }
  return (
    <section class="order-details-note">
      <h2>নোট</h2>
      <p class="order-details-row">No notes!</p>
      <div class="order-details-update">
        <Button text="নোট যোগ করুন" look="outlined" icon="assets/images/edit_pen.svg" onClick={edit} />
      </div>
    </section>
  )
}
