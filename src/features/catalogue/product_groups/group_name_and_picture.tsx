import { PictureSlot } from '../../../common/ui/form/picture_slot'
import { TextField } from '../../../common/ui/form/text_field'
import { Spoken } from '../../../common/ui/spoken'
import type { GroupEntry } from './group_entry'
import './group_name_and_picture.css'

interface GroupNameAndPictureProps {
  entry: GroupEntry
  label: string
  /** For one that is still to be named. */
  hint?: string
  /** What a group that exists already shows until another picture is picked. */
  saved?: { thumb?: string }
}

/** How the form of a category, a sub-category or a collection begins. */
export function GroupNameAndPicture({ entry, label, hint = '', saved }: GroupNameAndPictureProps) {
  const { name, thumb, form } = entry
  return (
    <div class="group-name-and-picture">
      <PictureSlot
        label={Spoken.picture}
        controller={thumb}
        url={saved?.thumb}
        isCard={Boolean(saved)}
        form={form}
      />
      <TextField text={name} label={label} hint={hint} form={form} />
    </div>
  )
}
