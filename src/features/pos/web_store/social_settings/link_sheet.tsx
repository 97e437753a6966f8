import { useState } from 'preact/hooks'
import type { Handle } from '../../../../app/page_stack'
import { IconButton } from '../../../../common/ui/buttons/icon_button'
import { Spoken } from '../../../../common/ui/spoken'
import './link_sheet.css'
import type { SocialSettingsState } from './social_settings_state'
import type { SocialEntry } from './social_settings_view'

interface LinkSheetProps {
  entry: SocialEntry
  initialText: string
  state: SocialSettingsState
  sheet: Handle
}

/** One link of the shop. The sheet stays until it is saved. */
export function LinkSheet({ entry: { link, label, hint }, initialText, state, sheet }: LinkSheetProps) {
  const [text, setText] = useState(initialText)
  const save = async (event: Event) => {
    event.preventDefault()
    if (await state.save(link, text)) sheet.close()
  }
  return (
    <form class="link-sheet" onSubmit={save}>
      <IconButton
        class="link-sheet-close"
        path="assets/images/cross_black.svg"
        label={Spoken.close}
        onClick={() => sheet.close()}
      />
      <h2>{label}</h2>
      <input
        type="text"
        autofocus
        autocomplete="off"
        enterkeyhint="done"
        aria-label={label}
        placeholder={hint}
        value={text}
        onInput={event => setText(event.currentTarget.value)}
      />
      <button type="submit" class="link-sheet-save">
        সেভ করুন
      </button>
    </form>
  )
}
