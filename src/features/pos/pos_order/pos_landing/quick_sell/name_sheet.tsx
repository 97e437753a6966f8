/*
 * Lets a name be typed in a sheet and closes the sheet with it once isAccepted agrees. A refused
 * name leaves the sheet open with the text as typed, and the cross closes it without a result.
 */
import { useState } from 'preact/hooks'
import type { Handle } from '../../../../../app/page_stack'
import { IconButton } from '../../../../../common/ui/buttons/icon_button'
import { Spoken } from '../../../../../common/ui/spoken'
import './name_sheet.css'

interface NameSheetProps {
  initialName: string
  /** Takes the name, or says why not. */
  isAccepted: (name: string) => boolean
  sheet: Handle<string>
}

/** Asks for the name of what is sold on the pad. */
export function NameSheet({ initialName, isAccepted, sheet }: NameSheetProps) {
  const [name, setName] = useState(initialName)
  const save = (event: Event) => {
    // A form submit would otherwise reload the page. Button and keyboard both come through here,
    // also with an empty name: the button's look changes, but isAccepted decides.
    event.preventDefault()
    if (isAccepted(name)) sheet.close(name)
  }
  return (
    <form class="name-sheet" onSubmit={save}>
      <IconButton
        class="name-sheet-close"
        path="assets/images/cross_black.svg"
        label={Spoken.close}
        onClick={() => sheet.close()}
      />
      <h2>পণ্যের নাম</h2>
      <input
        type="text"
        autofocus
        autocomplete="off"
        enterkeyhint="done"
        aria-label="পণ্যের নাম"
        placeholder="পণ্যের নাম লিখুন"
        value={name}
        onInput={event => setName(event.currentTarget.value)}
      />
      <button type="submit" class={name === '' ? 'name-sheet-save empty' : 'name-sheet-save'}>
        সেভ করুন
      </button>
    </form>
  )
}
