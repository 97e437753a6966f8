import { PictureSlot } from '../../../common/ui/form/picture_slot'
import { TextField } from '../../../common/ui/form/text_field'
import { Labels } from '../../../common/ui/labels'
import type { GroupForm } from './group_form'
import './group_name_and_picture.css'

interface GroupNameAndPictureProps {
  entry: GroupForm
  label: string
  /** Placeholder of the name. A stored group needs none. */
  hint?: string
  /** The stored group. Its picture is shown until another one is picked. */
  saved?: { thumb?: string }
}

/** Shows the fields that the forms for categories, sub-categories and collections begin with. */
export function GroupNameAndPicture({ entry, label, hint = '', saved }: GroupNameAndPictureProps) {
  const { name, thumb, form } = entry
  return (
    <div class="group-name-and-picture">
      <PictureSlot
        label={Labels.picture}
        controller={thumb}
        url={saved?.thumb}
        isCard={Boolean(saved)}
        form={form}
      />
      <TextField text={name} label={label} hint={hint} form={form} />
    </div>
  )
}
