import { IconButton } from '../../../common/ui/buttons/icon_button'
import { Labels } from '../../../common/ui/labels'
import './edit_actions.css'

interface EditActionsProps {
  canDelete: boolean | undefined
  canEdit: boolean | undefined
  onDelete: () => void
  onEdit: () => void
}

/** Shows the buttons in the title bar that delete and edit an entry or an account. */
export function EditActions({ canDelete, canEdit, onDelete, onEdit }: EditActionsProps) {
  return (
    <>
      {canDelete && <Action icon="delete_forever" label={Labels.erase} onClick={onDelete} />}
      {canEdit && <Action icon="edit" label={Labels.edit} onClick={onEdit} />}
    </>
  )
}

function Action({ icon, ...action }: { icon: string; label: string; onClick: () => void }) {
  return (
    <IconButton
      class="edit-actions-button"
      path={`assets/icons/${icon}.svg`}
      color="var(--grey-80)"
      {...action}
    />
  )
}
