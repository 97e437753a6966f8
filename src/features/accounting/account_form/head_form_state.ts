import { computed, signal } from '@preact/signals'
import { type Handle, pageStack } from '../../../app/page_stack'
import { real } from '../../../common/api/json_text'
import { EventHandler } from '../../../common/host/analytics/event_handler'
import { TapGuard } from '../../../common/ui/buttons/tap_guard'
import type { AccountIcon, Head } from '../data/chart_records'
import { ChartRepository } from '../data/chart_repository'
import { BookChange } from '../parts/book_change'
import { deleteFromBook } from '../parts/delete_from_book'
import { LedgrinCommonUtil } from '../parts/ledgrin_common_util'
import { openFrom } from '../parts/open_from'
import type { HeadFormArguments } from '../screens'
import { AccountFields } from './account_fields'

const screen = 'add_update_account'
const open = openFrom(screen)

/** A head or account of the chart: a new one under its type, or one to edit. */
export class HeadFormState {
  readonly fields: AccountFields
  readonly #icon = signal<AccountIcon | undefined>(undefined)
  /** Its address; none for a new account that has no icon yet. */
  readonly icon = computed(() => this.#icon.value?.url ?? this.given.account?.icon)
  /** Asked for with a balance that is being typed, also where an edit doesn't send it. */
  readonly isBalanceTypeVisible = signal(false)
  readonly otherAccounts: readonly Head[]
  readonly #repository = new ChartRepository()
  readonly #change = new BookChange()
  /** Saving and leaving for the list of types hold up each other. */
  readonly #taps = new TapGuard(undefined, 3000)

  constructor(
    private readonly page: Handle<Head | true>,
    readonly given: HeadFormArguments,
  ) {
    const { account, otherAccounts } = given
    this.fields = new AccountFields(account)
    this.otherAccounts = otherAccounts.filter(other => other !== account)
    page.onBack = this.leave
    this.#tell('view_new_category_form')
  }

  dispose() {
    EventHandler.lastClassName = screen
  }

  /** An opening balance that the book has counted with stays. */
  get canOpeningBalanceChange(): boolean {
    return !((this.given.account?.opening_balance ?? 0) > 0)
  }

  nameChanged = () => {
    if (this.fields.name.peek() !== '') this.fields.checkName()
  }

  openingBalanceChanged = (text: string) => {
    this.isBalanceTypeVisible.value = text !== ''
  }

  chooseIcon = async () => {
    const icon = await open('IconSelectForAccount').result
    if (icon && icon !== true) this.#icon.value = icon
  }

  save = async () => {
    if (this.#taps.isRedundantClick() || !this.fields.checkName()) return
    if (this.given.account) await this.#update(this.given.account)
    else await this.#add()
  }

  delete = async () => {
    const remove = () => this.#repository.deleteAccount(this.given.account?.id ?? 0)
    const isDeleted = await deleteFromBook(this.#change, remove, {
      question: 'আপনি কি খাত ডিলিট করতে চান?',
      success: 'খাত সফল ভাবে ডিলিট হয়েছে',
    })
    if (isDeleted) this.page.close(true)
  }

  /** Back to the list of types, past the accounts of this one. */
  toTypes = () => {
    if (!this.#taps.isRedundantClick()) pageStack.leave(this.page, 2)
  }

  leave = () => {
    if (this.#change.isUnderWay) return
    if (!this.fields.hasEntry) return this.page.close(true)
    LedgrinCommonUtil.showAreYouSureToLeaveEntryDialog(
      this.page,
      'আপনার এন্ট্রি এখনও শেষ হয়নি, এন্ট্রি যোগ করায় ফেরত যেতে চান? ',
      'এন্ট্রি যোগ করুন',
      { isReload: true },
    )
  }

  async #add() {
    const { rootAccount, accountType, otherAccounts } = this.given
    const { names, openingValue, balanceType } = this.fields
    const icon = this.#icon.peek()?.name
    const body = {
      ...names,
      root_account: otherAccounts[0]?.root_account ?? rootAccount,
      account_type: otherAccounts[0]?.account_type ?? accountType,
      opening_balance: real(openingValue),
      balance_type: balanceType.peek(),
      ...(icon && { icon }),
    }
    const added = await this.#change.make(() => this.#repository.addHead(body), 'খাত সফল ভাবে যোগ হয়েছে', {
      onFailure: message =>
        this.#tell('get_form_submission_error', { type: body.root_account, 'error message': message }),
    })
    if (added) this.page.close(added.data)
  }

  async #update(account: Head) {
    const { name, name_bn } = this.fields.names
    const icon = this.#icon.peek()?.name ?? account.icon?.split('/').at(-1)
    const body = {
      name,
      ...(name_bn && { name_bn }),
      opening_balance: real(this.fields.openingValue),
      ...(icon && { icon }),
    }
    const isUpdated = await this.#change.make(
      () => this.#repository.updateHead(account.id ?? 0, body),
      'খাত সফল ভাবে আপডেট হয়েছে',
    )
    if (isUpdated) this.page.close(true)
  }

  #tell(eventName: string, more: Record<string, string> = {}) {
    EventHandler.addNewAccountEventData({
      ...more,
      eventName,
      source: screen,
      medium: EventHandler.lastClassName,
    })
  }
}
