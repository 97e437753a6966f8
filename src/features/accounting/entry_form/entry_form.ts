import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import type { Envelope } from '../../../common/api/envelope'
import type { Fields } from '../../../common/api/form_and_query'
import { openLeaveEntryDialog } from '../../../common/ui/dialogs/leave_entry_dialog'
import { FieldForm } from '../../../common/ui/form/field_form'
import { SafeRepeat } from '../../../common/ui/safe_repeat'
import { toasts } from '../../../common/ui/toasts/toasts'
import type { StoredEntry } from '../data/entry_records'
import { EntryRepository, type PostedEntry } from '../data/entry_repository'
import { BookChange } from '../parts/book_change'
import type { BookScreen } from '../parts/book_screen'
import { amountError, sentAmount } from './entry_amounts'
import { EntryDate } from './entry_date'
import { EntryPictures } from './entry_pictures'

export interface EntryKind {
  /** The name of the kind in analytics events. */
  type: 'Income' | 'Expense' | 'Transfer'
  screen: BookScreen
  leaveMessage: string
}

/** The fields that each kind of entry adds to the common ones. */
type OwnFields = Pick<PostedEntry, 'from_account_key' | 'to_account_key'> & Fields

export const missingAccount = 'একাউন্ট দেয়া বাকি আছে।'

/**
 * The part of the form that incomes, expenses and transfers have in common. Edits `stored`, or adds an entry
 * if it is undefined.
 */
export class EntryForm {
  readonly fields = new FieldForm()
  readonly amount = signal('')
  readonly isAmountEmptied = signal(false)
  readonly note = signal('')
  readonly date: EntryDate
  readonly pictures: EntryPictures
  readonly #repository = new EntryRepository()
  readonly #change = new BookChange()
  readonly #posting = new SafeRepeat(
    (entry: PostedEntry, left?: number) => this.#post(entry, left),
    async entry => this.stored?.id ?? this.#repository.findPosted(entry),
  )

  constructor(
    private readonly page: Handle,
    private readonly kind: EntryKind,
    private readonly stored: StoredEntry | undefined,
  ) {
    if (stored) {
      this.amount.value = String(stored.amount)
      this.note.value = stored.note ?? ''
    }
    this.date = new EntryDate(stored?.created_at)
    this.pictures = new EntryPictures(this.fields, stored?.attachments)
    page.onBack = this.#leave
    this.#tell('view_new_record_form')
  }

  get amountToSend(): string {
    return sentAmount(this.amount.peek())
  }

  amountChanged = (text: string) => {
    this.isAmountEmptied.value = text === ''
  }

  /**
   * Marks all invalid fields and shows one error: that of the amount, or else `missing`, the error of a field
   * that only this kind of entry has. Returns true if there is no error.
   */
  check(missing: string | undefined): boolean {
    const message = amountError(this.amount.peek()) ?? missing
    this.fields.validate()
    if (message) toasts.showSnackBar(message)
    return !message
  }

  /** Sends the entry with the fields of its kind, and closes the page if it was saved. */
  async send(fields: OwnFields, details: Record<string, string>, onReply = () => {}) {
    // From now on, leaving the page asks for confirmation, even if the owner has typed nothing.
    this.fields.touch()
    const isSaved = await this.#change.make(
      async () => {
        const entry = { amount: this.amountToSend, ...fields, ...(await this.#commonFields()) }
        this.#tell('submit_new_record_form', details)
        const reply = await this.#posting.make(entry)
        onReply()
        if (reply.code === 200) this.kind.screen.logEvent('submit_form_successful')
        return reply
      },
      this.stored ? 'এন্ট্রি আপডেট হয়েছে' : 'এন্ট্রি যোগ হয়েছে',
      { showRefusal: this.#tellRefusal },
    )
    if (isSaved) this.page.close()
  }

  /** Leaves out an unchanged note. A note that was emptied is sent as an empty text. */
  async #commonFields() {
    const note = this.note.peek()
    return {
      date: this.date.sent,
      ...(note !== (this.stored?.note ?? '') && { note }),
      ...(await this.pictures.fields()),
    }
  }

  /**
   * Sends the entry. After a lost reply, an unchanged note is sent too: the lost attempt may have
   * stored another one.
   */
  #post(entry: PostedEntry, id = this.stored?.id): Promise<Envelope> {
    const kind = this.kind.type.toLowerCase() as Lowercase<EntryKind['type']>
    const isNoteUnknown = id !== undefined && this.#posting.isUncertain
    const note = isNoteUnknown && { note: this.stored?.note ?? '' }
    return this.#repository.post(kind, { ...note, ...entry }, id)
  }

  #tellRefusal = ({ code, message }: Envelope) => {
    this.#tell('submit_form_unsuccessful', {
      'error code': `${code ?? null}`,
      'error message': `${message ?? null}`,
    })
    toasts.showSnackBar(`Failed ${code}`)
  }

  #leave = () => {
    const { leaveMessage, screen, type } = this.kind
    this.#tell('leave_form_confirmation')
    if (!this.fields.isTouched) return this.page.close()
    openLeaveEntryDialog(leaveMessage, 'এন্ট্রি যোগ করুন', () => {
      screen.logEvent('leave_form', { type: type.toLowerCase() })
      this.page.close()
    })
  }

  #tell(eventName: string, more: Record<string, string> = {}) {
    this.kind.screen.logEvent(eventName, { type: this.kind.type, ...more })
  }
}
