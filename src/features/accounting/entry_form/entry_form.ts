import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import type { Envelope } from '../../../common/api/envelope'
import type { Fields } from '../../../common/api/form_and_query'
import { type AccountingEvent, EventHandler } from '../../../common/host/analytics/event_handler'
import { ToastUtils } from '../../../common/ui/toasts/toast_utils'
import type { StoredEntry } from '../data/entry_records'
import { BookChange } from '../parts/book_change'
import { LedgrinCommonUtil } from '../parts/ledgrin_common_util'
import { amountError, missingAmount, sentAmount } from './entry_amounts'
import { EntryDate } from './entry_date'
import { EntryPictures } from './entry_pictures'

export interface EntryKind {
  /** Its name in events. */
  type: 'Income' | 'Expense' | 'Transfer'
  screen: string
  leaveMessage: string
  sendEvent: (event: AccountingEvent) => void
}

export type Post = (fields: Fields, id?: number) => Promise<Envelope>

export const missingAccount = 'একাউন্ট দেয়া বাকি আছে।'

/** What incomes, expenses and transfers have in common: a new entry, or a stored one to edit. */
export class EntryForm {
  readonly amount = signal('')
  readonly amountError = signal<string | undefined>(undefined)
  readonly note = signal('')
  readonly date: EntryDate
  readonly pictures: EntryPictures
  /** Whether leaving the page would lose something. */
  isTouched = false
  /** Brings the keyboard back to the amount; the view's. */
  focusAmount = () => {}
  readonly #change = new BookChange()

  constructor(
    private readonly page: Handle<boolean>,
    private readonly kind: EntryKind,
    private readonly stored: StoredEntry | undefined,
  ) {
    if (stored) {
      this.amount.value = String(stored.amount)
      this.note.value = stored.note ?? ''
    }
    this.date = new EntryDate(stored?.created_at)
    this.pictures = new EntryPictures(stored?.attachments)
    page.onBack = this.#leave
    this.#tell('view_new_record_form')
  }

  dispose() {
    EventHandler.lastClassName = this.kind.screen
  }

  /** As it is sent. */
  get amountToSend(): string {
    return sentAmount(this.amount.peek())
  }

  amountChanged = () => {
    this.isTouched = this.amount.peek() !== ''
    this.amountError.value = this.isTouched ? undefined : missingAmount
  }

  /** Says what is still to be done: about the amount, else what the form itself has found. */
  check(missing: string | undefined): boolean {
    const error = amountError(this.amount.peek())
    // The message alone tells of a missing one, until the field is emptied again.
    this.amountError.value = error === missingAmount ? undefined : error
    if (error && this.kind.type !== 'Transfer') this.focusAmount()
    ToastUtils.instance.showSnackBar(error ?? missing ?? '')
    return !(error ?? missing)
  }

  /** Books the entry with the fields of its kind, and leaves. */
  async send(fields: Fields, post: Post, details: Record<string, string>) {
    const { kind, stored } = this
    const isSaved = await this.#change.make(
      async () => {
        const complete = { amount: this.amountToSend, ...fields, ...(await this.#commonFields()) }
        this.#tell('submit_new_record_form', details)
        const reply = await post(complete, stored?.id)
        if (reply.code === 200) kind.sendEvent(this.#event('submit_form_successful'))
        return reply
      },
      stored ? 'এন্ট্রি আপডেট হয়েছে' : 'এন্ট্রি যোগ হয়েছে',
      { showRefusal: this.#tellRefusal },
    )
    if (isSaved) this.page.close(true)
  }

  /** A note that wasn't changed stays as it is stored; one that was emptied is sent so. */
  async #commonFields(): Promise<Fields> {
    const note = this.note.peek()
    return {
      date: this.date.sent,
      ...(note !== (this.stored?.note ?? '') && { note }),
      ...(await this.pictures.fields()),
    }
  }

  #tellRefusal = ({ code, message }: Envelope) => {
    this.#tell('submit_form_unsuccessful', {
      'error code': `${code ?? null}`,
      'error message': `${message ?? null}`,
    })
    ToastUtils.instance.showSnackBar(`Failed ${code}`)
  }

  #leave = () => {
    if (this.#change.isUnderWay) return
    this.#tell('leave_form_confirmation')
    if (!this.isTouched) return this.page.close(false)
    const { leaveMessage, screen, type } = this.kind
    LedgrinCommonUtil.showAreYouSureToLeaveEntryDialog(this.page, leaveMessage, 'এন্ট্রি যোগ করুন', {
      source: screen,
      type: type.toLowerCase(),
    })
  }

  #tell(eventName: string, more: Record<string, string> = {}) {
    this.kind.sendEvent({ ...this.#event(eventName), type: this.kind.type, ...more })
  }

  #event(eventName: string) {
    return { eventName, medium: EventHandler.lastClassName, source: this.kind.screen }
  }
}
