import { useEffect } from 'preact/hooks'
import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { IconMenuButton } from '../../../common/ui/buttons/icon_menu'
import { ListShimmer } from '../../../common/ui/list_shimmer'
import { AccountRow } from '../parts/account_row'
import { BookSpeedDial } from '../parts/book_speed_dial'
import { lineOfBookEntry } from '../parts/entry_line'
import { EntryRow } from '../parts/entry_row'
import { SignedAmount } from '../parts/signed_amount'
import { AccountingHomeState } from './accounting_home_state'
import { AccountsSection } from './accounts_section'
import { DuesSection } from './dues_section'
import { HomeSection, monthLabel } from './home_section'
import { ProfitSection } from './profit_section'
import { ReportsSection } from './reports_section'
import './accounting_home_view.css'

export function AccountingHome() {
  const state = usePageState('AccountingHomeLanding', page => new AccountingHomeState(page))
  useEffect(() => void state.load(), [state])
  return (
    <Page
      title="হিসাব খাতা"
      actions={
        <IconMenuButton
          entries={state.menu.entries}
          onSelect={state.menu.choose}
          onDismiss={state.menu.dismiss}
        />
      }
    >
      <div class="accounting-home">
        <AccountsSection state={state} />
        <ProfitSection state={state} />
        <DuesSection state={state} />
        <ReportsSection state={state} />
        <RecentEntries state={state} />
        <Heads state={state} />
      </div>
      <BookSpeedDial event={state.event} />
    </Page>
  )
}

function RecentEntries({ state: { sections, open } }: { state: AccountingHomeState }) {
  return (
    <HomeSection
      title="সাম্প্রতিক লেনদেন"
      of={sections.recentEntries}
      placeholder={<ListShimmer type="transaction" count={5} />}
    >
      {({ list = [] }) => (
        <>
          {list.map(entry => (
            <EntryRow
              key={entry.id}
              line={lineOfBookEntry(entry)}
              onTap={() => open('EntryListDetails', { entryId: entry.id! })}
            />
          ))}
          <MoreLink text=" সকল লেনদেন  > " onClick={() => open('EntryListMain')} />
        </>
      )}
    </HomeSection>
  )
}

function Heads({ state: { sections, open } }: { state: AccountingHomeState }) {
  return (
    <HomeSection
      title={`খাত অনুযায়ী লেনদেন${monthLabel(sections.heads)}`}
      of={sections.heads}
      placeholder={<ListShimmer type="summary" />}
    >
      {({ list = [], start_date }) => (
        <>
          {list.map(head => (
            <AccountRow
              key={head.key}
              icon={head.icon}
              name={head.name_bn}
              placeholder="assets/images/dummy_list_icon.png"
              onClick={() => open('EntryListForCategory', { head, period: { start_date, end_date: '' } })}
            >
              <SignedAmount {...head} />
            </AccountRow>
          ))}
          <MoreLink text=" আরও দেখুন  > " onClick={() => open('AccountExpenseReport')} />
        </>
      )}
    </HomeSection>
  )
}

function MoreLink({ text, onClick }: { text: string; onClick: () => void }) {
  return (
    <button type="button" class="accounting-home-more" onClick={onClick}>
      {text}
    </button>
  )
}
