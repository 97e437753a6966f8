import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { FittedText } from '../../../common/ui/fitted_text'
import { AccountRow } from '../parts/account_row'
import { AddAccountButton } from '../parts/add_account_button'
import type { HeadsOfType } from '../screens'
import { HeadPickerState } from './head_picker_state'

export function HeadPicker(given: HeadsOfType) {
  const state = usePageState('ExpenseListExpanded', page => new HeadPickerState(page, given))
  return (
    <Page
      title={<FittedText text={`খাতের তালিকা- ${given.title}`} />}
      footer={<AddAccountButton text="নতুন খাত যোগ করুন" onClick={state.add} />}
    >
      {state.heads.value.value?.map(head => (
        <AccountRow key={head.id} icon={head.icon} name={head.name_bn} onClick={() => state.pick(head)} />
      ))}
    </Page>
  )
}
