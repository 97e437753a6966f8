import type { AccountingHomeState } from './accounting_home_state'
import { BalanceBlocks } from './balance_blocks'
import { HomeSection, monthLabel } from './home_section'
import { isNegative } from './home_sections'

/** Shows income, expense and profit since the first of the month. */
export function ProfitSection({ state }: { state: AccountingHomeState }) {
  const blocks = (isLoading: boolean, total?: number, income?: number, expense?: number) => (
    <BalanceBlocks
      isLoading={isLoading}
      total={total}
      label={isNegative(total) ? 'ক্ষতি' : 'লাভ'}
      onTotalClick={state.goToProfitLossReport}
      parts={[
        {
          label: 'আয়',
          icon: 'assets/images/acc_dashboard_income.svg',
          color: '#eef6fb',
          amount: income,
          onClick: () => state.openReport('income'),
        },
        {
          label: 'ব্যয়',
          icon: 'assets/images/acc_dashboard_expense.svg',
          color: '#fdf8e8',
          amount: expense,
          onClick: () => state.openReport('expense'),
        },
      ]}
    />
  )
  return (
    <HomeSection
      title={`লাভ/ক্ষতির হিসাব${monthLabel(state.sections.profit)}`}
      of={state.sections.profit}
      placeholder={blocks(true)}
    >
      {data => blocks(false, data.total_balance, data.total_income_balance, data.total_expense_balance)}
    </HomeSection>
  )
}
