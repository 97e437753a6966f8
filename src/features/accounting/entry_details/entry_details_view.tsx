import type { ComponentChildren } from 'preact'
import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { bookAmount } from '../../../common/formats/amounts'
import { dayBn } from '../../../common/formats/date_texts'
import { LoadedView } from '../../../common/ui/loaded_view'
import type { StoredEntry } from '../data/entry_records'
import { EditActions } from '../parts/edit_actions'
import { statusTexts } from '../parts/entry_line'
import { EntryDetailsState, kindName } from './entry_details_state'
import './entry_details_view.css'

export function EntryDetails({ entryId }: { entryId: number }) {
  const state = usePageState('EntryListDetails', page => new EntryDetailsState(page, entryId))
  const { deletable, editable } = state.entry.value.value ?? {}
  return (
    <Page
      isText
      title="লেনদেনের বিবরণী"
      actions={
        <EditActions canDelete={deletable} canEdit={editable} onDelete={state.delete} onEdit={state.edit} />
      }
    >
      <LoadedView of={state.entry}>{entry => <Details entry={entry} />}</LoadedView>
    </Page>
  )
}

/**
 * Shows an entry. The money goes from the credit account to the debit account. In an income or an expense,
 * one of the two is the head.
 */
function Details({ entry }: { entry: StoredEntry }) {
  const { source_type, amount, amount_cleared } = entry
  const isPaid = amount_cleared === amount
  return (
    <dl class="entry-details">
      <Row label="টাকার পরিমাণ ">{`৳ ${bookAmount(amount)}`}</Row>
      <Row label="তারিখ">{dayBn(entry.created_at)}</Row>
      <Row label="হিসাবের ধরন">{kindName(entry)}</Row>
      <Row label={source_type === 'income' ? 'খাত' : 'যে অ্যাকাউন্ট থেকে গিয়েছে'}>
        {entry.credit_account_name_bn}
      </Row>
      <Row label={source_type === 'expense' ? 'খাত' : 'যে অ্যাকাউন্টে জমা হয়েছে'}>
        {entry.debit_account_name_bn}
      </Row>
      {amount_cleared !== undefined && (
        <>
          <Row label="লেনদেনের ধরণ ">{statusTexts[isPaid ? 'paid' : 'due']}</Row>
          <Row label="পরিশোধকৃত পরিমাণ">{`৳ ${bookAmount(amount_cleared)}`}</Row>
        </>
      )}
      <Row label="কন্টাক্ট">{entry.customer_details && (entry.customer_details.name ?? '')}</Row>
      <Row label="নোট">{entry.note || undefined}</Row>
    </dl>
  )
}

/** Shows a value with its label, or nothing if there is no value. */
function Row({ label, children }: { label: string; children: ComponentChildren }) {
  if (children === undefined || children === false) return null
  return (
    <div class="entry-details-row">
      <dt>{label}</dt>
      <dd>{children}</dd>
    </div>
  )
}
