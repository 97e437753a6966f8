import { Page } from '../../../app/page'
import type { ScreenArguments } from '../../../app/screens'
import { usePageState } from '../../../app/use_page_state'
import { PageButton } from '../../../common/ui/buttons/page_button'
import { BalanceTypeChoice, NameField, OpeningBalanceField } from './account_fields_view'
import { CashAccountFormState } from './cash_account_form_state'
import './account_form.css'

export function CashAccountForm({ account, others }: ScreenArguments<'AccountCreateOrUpdate'>) {
  const state = usePageState('AccountCreateOrUpdate', page => new CashAccountFormState(page, account, others))
  const { fields } = state
  return (
    <Page
      title="অ্যাকাউন্ট"
      footer={<PageButton label="সেভ করুন" enabled={fields.isComplete.value} onClick={state.save} />}
    >
      <div class="account-form">
        <NameField
          fields={fields}
          label="অ্যাকাউন্টের নাম *"
          hint="অ্যাকাউন্টের নাম লিখুন"
          errorText="অ্যাকাউন্টের নাম দেয়া বাকি আছে।"
          enabled={!account || account.editable === true}
        />
        <OpeningBalanceField fields={fields} enabled={state.canOpeningBalanceChange} />
        {!account && <BalanceTypeChoice fields={fields} />}
        <p class="account-form-row">
          অ্যাকাউন্টের ধরন
          <b>ক্যাশ</b>
        </p>
      </div>
    </Page>
  )
}
