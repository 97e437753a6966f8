import type { Signal } from '@preact/signals'
import { PictureSlot } from '../../../common/ui/form/picture_slot'
import { TextField } from '../../../common/ui/form/text_field'
import { Spoken } from '../../../common/ui/spoken'
import type { Picture } from '../../../platform/pictures'
import './group_name_and_picture.css'

interface GroupNameAndPictureProps {
  state: { name: Signal<string>; thumbFile: Signal<Picture | undefined> }
  label: string
  /** For one that is still to be named. */
  hint?: string
  /** What a group that exists already shows until another picture is picked. */
  saved?: { thumb?: string }
}

/** How the form of a category, a sub-category or a collection begins. */
export function GroupNameAndPicture({ state, label, hint = '', saved }: GroupNameAndPictureProps) {
  return (
    <div class="group-name-and-picture">
      <PictureSlot
        label={Spoken.picture}
        controller={state.thumbFile}
        url={saved?.thumb}
        isCard={Boolean(saved)}
      />
      <TextField text={state.name} label={label} hint={hint} />
    </div>
  )
}
