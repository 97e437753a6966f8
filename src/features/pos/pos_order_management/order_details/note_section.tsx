import { pageStack } from '../../../../app/page_stack'
import { CustomButtonWithImage } from '../../../../common/ui/buttons/custom_button_with_image'
import { IconButton } from '../../../../common/ui/buttons/icon_button'
import { ColorUtils } from '../../../../common/ui/colors'
import { Spoken } from '../../../../common/ui/spoken'
import { NoteSheet } from './note_sheet'

interface NoteSectionProps {
  note: string | undefined
  /** True once it is saved. */
  onSave: (note: string) => Promise<boolean>
}

export function NoteSection({ note, onSave }: NoteSectionProps) {
  const edit = () => {
    pageStack.openDialog(sheet => <NoteSheet initialNote={note ?? ''} onSave={onSave} sheet={sheet} />, {
      shape: 'sheet',
      label: ' নোট ',
    })
  }
  if (note !== undefined) {
    return (
      <section class="pos-order-details-note">
        <h2>Note</h2>
        <p class="pos-order-details-row">
          <span class="pos-order-details-note-text can-copy">{note}</span>
          <IconButton
            path="assets/images/edit_pen.svg"
            label={Spoken.editNote}
            size={20}
            color={ColorUtils.primary}
            onClick={edit}
          />
        </p>
      </section>
    )
  }
  return (
    <section class="pos-order-details-note">
      <h2>নোট</h2>
      <p class="pos-order-details-row">No notes!</p>
      <div class="pos-order-details-update">
        <CustomButtonWithImage
          text="নোট যোগ করুন"
          image="assets/images/edit_pen.svg"
          cornerRadius={24}
          onClick={edit}
        />
      </div>
    </section>
  )
}
