import { usePageState } from '../../../app/use_page_state'
import { ChoiceCard } from '../../../common/ui/form/choice_card'
import type { StoredEntry } from '../data/entry_records'
import { missingAccount } from './entry_form'
import { EntryFormView } from './entry_form_view'
import { TransferEntryState } from './transfer_entry_state'

const sides = [
  ['from', 'যে একাউন্ট থেকে যাবে *'],
  ['to', 'যে অ্যাকাউন্টে জমা হবে *'],
] as const

export function TransferEntry({ entry }: { entry?: StoredEntry }) {
  const state = usePageState('TransferEntry', page => new TransferEntryState(page, entry))
  return (
    <EntryFormView
      title="ট্রান্সফার এন্ট্রি"
      form={state.form}
      isComplete={state.isComplete.value}
      onSubmit={state.submit}
    >
      {sides.map(([side, label]) => (
        <ChoiceCard
          key={side}
          form={state.form.fields}
          label={label}
          chosen={state[side].value[1] ?? ''}
          isMissing={() => state.isMissing(side)}
          error={missingAccount}
          onClick={() => state.choose(side)}
        />
      ))}
    </EntryFormView>
  )
}
