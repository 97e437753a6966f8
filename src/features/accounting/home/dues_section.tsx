import type { AccountingHomeState } from './accounting_home_state'
import { BalanceBlocks } from './balance_blocks'
import { HomeSection } from './home_section'
import { isNegative } from './home_sections'

/**
 * Shows what the shop is owed and what it owes. The amount receivable opens the host's screen "payable" and
 * vice versa: this is intended.
 */
export function DuesSection({ state }: { state: AccountingHomeState }) {
  const blocks = (isLoading: boolean, total?: number, receivable?: number, payable?: number) => (
    <BalanceBlocks
      isLoading={isLoading}
      total={total}
      label={isNegative(total) ? 'ব্যালেন্স (বাকি)' : 'ব্যালেন্স (জমা)'}
      onTotalClick={() => state.goToDueTracker('to_due_tracker_home')}
      parts={[
        {
          label: 'জমা',
          icon: 'assets/images/acc_dashboard_deposit.svg',
          color: '#eff8f1',
          amount: receivable,
          onClick: () => state.goToDueTracker('to_due_tracker_payable'),
        },
        {
          label: 'বাকি',
          icon: 'assets/images/acc_dashboard_due.svg',
          color: '#f9edec',
          amount: payable,
          onClick: () => state.goToDueTracker('to_due_tracker_receivable'),
        },
      ]}
    />
  )
  return (
    <HomeSection title="বাকির হিসাব (মোট)" of={state.sections.dues} placeholder={blocks(true)}>
      {data => blocks(false, data.total_balance, data.account_receivable, data.account_payable)}
    </HomeSection>
  )
}
