import { useState } from 'preact/hooks'
import { Page } from '../../../src/app/page'
import { type Handle, pageStack } from '../../../src/app/page_stack'
import { openProgressDialog } from '../../../src/common/ui/dialogs/progress_dialog'
import { Trigger } from '../gallery'

export const title = 'Pages and dialogs over each other'

export function Section() {
  const [choice, setChoice] = useState('none')
  const choose = async () => setChoice((await pageStack.push(ChoicePage).result) ?? 'none')
  return (
    <>
      <Trigger name={`Choose on a page above (choice: ${choice})`} onClick={choose} />
      <Trigger name="Progress dialog" onClick={() => openProgressDialog()} />
      <Trigger name="Dialog that a page covers" onClick={() => pageStack.openDialog(CoveredDialog)} />
    </>
  )
}

function ChoicePage(page: Handle<string>) {
  return (
    <Page title="Choose">
      {['চাল', 'ডাল'].map(name => (
        <Trigger key={name} name={name} onClick={() => page.close(name)} />
      ))}
    </Page>
  )
}

function CoveredDialog() {
  return <Trigger name="Cover this dialog" onClick={() => pageStack.push(ChoicePage)} />
}
