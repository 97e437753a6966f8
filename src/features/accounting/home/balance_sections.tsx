import { AssetImage } from '../../../assets/asset_image'
import type { AccountingHomeState } from './accounting_home_state'
import { AmountBlock } from './amount_block'
import './balance_sections.css'
import { HomeSection, monthLabel } from './home_section'
import { isNegative } from './home_sections'

/** What came in and went out since the first of the month. */
export function ProfitSection({ state }: { state: AccountingHomeState }) {
  const blocks = (isLoading: boolean, total?: number, income?: number, expense?: number) => (
    <Balance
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

/** What the shop is owed and owes. Each of the two lower blocks opens the other's page: so it has always been. */
export function DuesSection({ state }: { state: AccountingHomeState }) {
  const blocks = (isLoading: boolean, total?: number, receivable?: number, payable?: number) => (
    <Balance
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

interface BalanceProps {
  isLoading: boolean
  /** Its sign is told by label and colour: that of the first part, or of the second when it is below zero. */
  total: number | undefined
  label: string
  onTotalClick: () => void
  parts: readonly [Part, Part]
}

interface Part {
  label: string
  icon: string
  color: string
  amount: number | undefined
  onClick: () => void
}

function Balance({ isLoading, total, label, onTotalClick, parts }: BalanceProps) {
  return (
    <div class="balance-sections">
      <AmountBlock
        label={label}
        amount={total && Math.abs(total)}
        color={parts[isNegative(total) ? 1 : 0].color}
        isLoading={isLoading}
        onClick={onTotalClick}
      />
      <div class="balance-sections-parts">
        {parts.map(({ icon, ...part }) => (
          <AmountBlock
            key={part.label}
            {...part}
            icon={<AssetImage path={icon} width={28} />}
            isLoading={isLoading}
          />
        ))}
      </div>
    </div>
  )
}
