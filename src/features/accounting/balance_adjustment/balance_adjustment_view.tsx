import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { Button } from '../../../common/ui/buttons/button'
import { ButtonBar } from '../../../common/ui/buttons/button_bar'
import { ChoiceCard } from '../../../common/ui/form/choice_card'
import { TextField } from '../../../common/ui/form/text_field'
import type { CashAccount } from '../data/account_records'
import { BalanceAdjustmentState } from './balance_adjustment_state'
import './balance_adjustment_view.css'

/** No formatters: a balance can be negative, and the usual ones for amounts refuse a minus sign. */
const noFormatters = [] as const

interface Props {
  accounts: readonly [CashAccount, ...CashAccount[]]
}

export function BalanceAdjustment({ accounts }: Props) {
  const state = usePageState('ScreenBalanceAdjustment', page => new BalanceAdjustmentState(page, accounts))
  const { name_bn, balance } = state.account.value
  return (
    <Page
      title="অ্যাকাউন্ট অ্যাডজাস্ট করুন"
      footer={
        <ButtonBar>
          <Button text="এখন নয়" look="outlined" onClick={state.notNow} />
          <Button text="অ্যাডজাস্ট করুন" onClick={state.submit} />
        </ButtonBar>
      }
    >
      <div class="balance-adjustment">
        <TextField
          label="কাঙ্খিত ব্যালেন্স লিখুন *"
          hint=""
          kind="measure"
          formatters={noFormatters}
          form={state.form}
          text={state.balance}
          error={state.isRefused.value ? 'কাঙ্খিত ব্যালেন্স লিখুন' : undefined}
          onChanged={state.balanceChanged}
        />
        <ChoiceCard
          label="যে অ্যাকাউন্টে জমা হবে *"
          chosen={`${name_bn}\n৳ ${balance ?? ''}`}
          onClick={state.chooseAccount}
        />
      </div>
    </Page>
  )
}
