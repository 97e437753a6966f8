import { openScreen } from '../../../src/app/open_screen'
import { toasts } from '../../../src/common/ui/toasts/toasts'
import type { CashAccount } from '../../../src/features/accounting/data/account_records'
import { HomeRepository } from '../../../src/features/accounting/data/home_repository'
import type { EntryLine } from '../../../src/features/accounting/parts/entry_line'
import { EntryRow } from '../../../src/features/accounting/parts/entry_row'
import { Specimen, Trigger } from '../gallery'

export const title = 'Accounting book'

const row: EntryLine = {
  iconUrl: '/pictures/tile/rent.svg',
  title: 'দোকান ভাড়া',
  subtitle: 'আগামী সপ্তাহে বাকি টাকা দেবেন',
  status: 'due',
  dateText: '৫ মার্চ ২০২৩',
  amountText: '১,২৩৪,৫৬৭',
  sign: 'minus',
}

export function Section() {
  const show = (picked: Promise<unknown>) => async () =>
    toasts.showInfo(JSON.stringify(await picked) ?? 'Nothing')
  const accounts = async () => {
    const { list } = await new HomeRepository().getCashAccounts()
    return list as [CashAccount, ...CashAccount[]]
  }
  const edit = async () => openScreen('AccountCreateOrUpdate', { account: (await accounts()).at(-1) }).result
  const adjust = async () => openScreen('ScreenBalanceAdjustment', { accounts: await accounts() }).result
  return (
    <>
      <Specimen name="EntryRow">
        <EntryRow line={row} />
        <EntryRow
          line={{
            ...row,
            status: 'paid',
            subtitle: '',
            sign: 'plus',
            title: 'কর্মচারীর বেতন এবং যাতায়াত ও পরিবহন',
          }}
        />
        <EntryRow line={{ ...row, status: undefined, amountText: '', iconUrl: undefined }} />
      </Specimen>
      <Specimen name="Screens">
        <Trigger name="AllAccountList" onClick={() => show(openScreen('AllAccountList').result)()} />
        <Trigger name="AccountListPicker" onClick={() => show(openScreen('AccountListPicker').result)()} />
        <Trigger name="AccountCreateOrUpdate" onClick={() => show(edit())()} />
        <Trigger name="ScreenBalanceAdjustment" onClick={() => show(adjust())()} />
      </Specimen>
    </>
  )
}
