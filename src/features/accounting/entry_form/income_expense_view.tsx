import { usePageState } from '../../../app/use_page_state'
import { ChoiceCard } from '../../../common/ui/form/choice_card'
import { TextField } from '../../../common/ui/form/text_field'
import type { StoredEntry } from '../data/entry_records'
import { statusTexts } from '../parts/entry_line'
import { amountFormatters } from './entry_amounts'
import { EntryFormView } from './entry_form_view'
import { expense, type IncomeExpenseKind, income } from './income_expense_kinds'
import { IncomeExpenseState, missingTexts } from './income_expense_state'
import './income_expense_view.css'

interface EntryProps {
  entry?: StoredEntry
}

export const IncomeEntry = ({ entry }: EntryProps) => <IncomeExpense kind={income} entry={entry} />
export const ExpenseEntry = ({ entry }: EntryProps) => <IncomeExpense kind={expense} entry={entry} />

function IncomeExpense({ kind, entry }: { kind: IncomeExpenseKind; entry: EntryProps['entry'] }) {
  const state = usePageState('IncomeEntry', page => new IncomeExpenseState(page, kind, entry))
  const { form, head, account, isDue, isMissing } = state
  return (
    <EntryFormView
      title={kind.title}
      form={form}
      isComplete={state.isComplete.value}
      onSubmit={state.submit}
      more={!isDue.value && <ContactCard state={state} label="কন্টাক্ট" />}
    >
      <div class={`income-expense-choice ${head.value ? '' : 'open'}`}>
        <ChoiceCard
          label="খাত *"
          form={form.fields}
          chosen={head.value?.[1]}
          isMissing={() => isMissing('head')}
          error={missingTexts.head}
          onClick={state.chooseHead}
        />
      </div>
      <ChoiceCard
        label={kind.accountLabel}
        form={form.fields}
        chosen={account.value[1] ?? ''}
        isMissing={() => isMissing('account')}
        error={missingTexts.account}
        onClick={state.chooseAccount}
      />
      <PaidOrDue state={state} />
    </EntryFormView>
  )
}

function PaidOrDue({ state }: { state: IncomeExpenseState }) {
  const { isDue, paid } = state
  return (
    <>
      <div>
        <p class="income-expense-label">লেনদেনের ধরণ *</p>
        <div class="income-expense-toggle">
          {(['paid', 'due'] as const).map(status => (
            <button
              key={status}
              type="button"
              aria-pressed={isDue.value === (status === 'due')}
              onClick={() => state.setDue(status === 'due')}
            >
              {statusTexts[status]}
            </button>
          ))}
        </div>
      </div>
      {isDue.value && (
        <>
          <TextField
            label="পরিশোধকৃত টাকার পরিমান *"
            hint="0"
            kind="measure"
            formatters={amountFormatters}
            form={state.form.fields}
            text={paid}
          />
          <p class="income-expense-due">{state.dueText}</p>
          <ContactCard state={state} label="কন্টাক্ট *" />
        </>
      )}
    </>
  )
}

function ContactCard({ state, label }: { state: IncomeExpenseState; label: string }) {
  const contact = state.contact.value
  return (
    <div class={`income-expense-choice ${contact ? '' : 'open'}`}>
      <ChoiceCard
        label={label}
        form={state.form.fields}
        chosen={contact?.name}
        isMissing={() => state.isMissing('contact')}
        error={missingTexts.contact}
        onClick={state.chooseContact}
      />
    </div>
  )
}
