import { computed, signal } from '@preact/signals'
import { type Handle, pageStack } from '../../../app/page_stack'
import { openLeaveEntryDialog } from '../../../common/ui/dialogs/leave_entry_dialog'
import { SafeRepeat } from '../../../common/ui/safe_repeat'
import type { AccountIcon, Head } from '../data/chart_records'
import {
  ChartRepository,
  isAddedAs,
  type NewHead,
  nothingToSend,
  signedBalance,
} from '../data/chart_repository'
import { BookChange } from '../parts/book_change'
import { BookScreen } from '../parts/book_screen'
import { deleteFromBook } from '../parts/delete_from_book'
import type { HeadFormArguments } from '../screens'
import { AccountFields } from './account_fields'

const screen = new BookScreen('add_update_account')

/** The state of the form that edits a head, or adds one if `given` contains none. */
export class HeadFormState {
  readonly fields: AccountFields
  readonly #icon = signal<AccountIcon | undefined>(undefined)
  /** The address of the icon. Undefined for a new head until an icon is chosen. */
  readonly icon = computed(() => this.#icon.value?.url ?? this.given.head?.icon)
  readonly otherHeads: readonly Head[]
  readonly dispose = screen.leave
  readonly #repository = new ChartRepository()
  readonly #change = new BookChange()
  readonly #adding = new SafeRepeat(
    (head: NewHead, found: Head | undefined, isAsFound) =>
      found ? this.#correct(found, head, isAsFound) : this.#repository.addHead(head),
    head => this.#repository.findAdded(head, this.given.heads),
  )

  constructor(
    private readonly page: Handle<Head>,
    readonly given: HeadFormArguments,
  ) {
    const { head, heads } = given
    this.fields = new AccountFields(head)
    this.otherHeads = heads.filter(other => other !== head)
    page.onBack = () => this.#leave(1)
    screen.logEvent('view_new_category_form')
  }

  /** False if the head has an opening balance, since the books already include it. */
  get canOpeningBalanceChange(): boolean {
    return !this.given.head?.opening_balance
  }

  chooseIcon = async () => {
    const icon = await screen.open('IconSelectForAccount').result
    if (!icon) return
    this.#icon.value = icon
    this.fields.form.touch()
  }

  save = async () => {
    if (!this.fields.checkName()) return
    if (this.given.head) await this.#update(this.given.head)
    else await this.#add()
  }

  delete = async () => {
    const remove = () => this.#repository.deleteAccount(this.given.head?.id ?? 0)
    const isDeleted = await deleteFromBook(remove, {
      question: 'আপনি কি খাত ডিলিট করতে চান?',
      success: 'খাত সফল ভাবে ডিলিট হয়েছে',
    })
    if (isDeleted) this.page.close()
  }

  /** Closes this page and the list of heads below it, which leads back to the account types. */
  toTypes = () => this.#leave(2)

  #leave(pages: number) {
    const leave = () => pageStack.leave(this.page, pages)
    if (!this.fields.form.isTouched) return leave()
    openLeaveEntryDialog('আপনার এন্ট্রি এখনও শেষ হয়নি, এন্ট্রি যোগ করায় ফেরত যেতে চান? ', 'এন্ট্রি যোগ করুন', leave)
  }

  async #add() {
    const { rootAccount, accountType, heads } = this.given
    const head = {
      ...this.fields.names,
      ...this.fields.opening,
      root_account: heads[0]?.root_account ?? rootAccount,
      account_type: heads[0]?.account_type ?? accountType,
      icon: this.#icon.peek()?.name,
    }
    const added = await this.#change.make(() => this.#adding.make(head), 'খাত সফল ভাবে যোগ হয়েছে', {
      onFailure: message =>
        screen.logEvent('get_form_submission_error', { type: head.root_account, 'error message': message }),
    })
    if (added) this.page.close(added.data)
  }

  /**
   * Changes the head that an earlier attempt has added (`found`) to what the form contains now. Sends nothing
   * if they are the same.
   */
  async #correct(found: Head, head: NewHead, isAsFound: boolean) {
    const { name, name_bn, icon } = head
    const corrected = { ...found, name, name_bn, opening_balance: signedBalance(head) }
    const isSame = isAsFound && isAddedAs(head)(found) && (!icon || found.icon?.endsWith(icon))
    const reply = isSame
      ? nothingToSend
      : await this.#repository.updateHead(found.id!, { ...corrected, icon })
    return { ...reply, data: corrected }
  }

  async #update({ id, icon }: Head) {
    const head = {
      ...this.fields.names,
      opening_balance: this.fields.openingValue,
      icon: this.#icon.peek()?.name ?? icon?.split('/').at(-1),
    }
    const isUpdated = await this.#change.make(
      () => this.#repository.updateHead(id ?? 0, head),
      'খাত সফল ভাবে আপডেট হয়েছে',
    )
    if (isUpdated) this.page.close()
  }
}
