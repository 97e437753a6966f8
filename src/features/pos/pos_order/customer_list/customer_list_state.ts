/*
 * Keeps the contacts, the search and the loading flag of the customer page. The constructor starts
 * the first fetch, and the presenter answers through loadCustomerList or notItem. What is shown is
 * derived from the contacts and the query, so a change to either refreshes it.
 */
import { computed, signal } from '@preact/signals'
import type { Handle } from '../../../../app/page_stack'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import type { CustomerListData } from '../../data_layer/order_journey/customer_list_data'
import { CustomerListPresenter, type CustomerListViewInterface } from './customer_list_presenter'

/** The shop's contacts, one of which the page gives back. */
export class CustomerListState implements CustomerListViewInterface {
  readonly customers = signal<readonly CustomerListData[]>([])
  /**
   * True from the start, as the constructor fetches at once. It stays true without a network,
   * because the presenter then calls neither view method.
   */
  readonly isLoading = signal(true)
  readonly isSearching = signal(false)
  readonly query = signal('')
  readonly shown = computed(() => find(this.customers.value, this.query.value))
  readonly presenter = new CustomerListPresenter(this)

  /** `customerId` is on the order already. */
  constructor(
    private readonly page: Handle<CustomerListData>,
    private readonly customerId: string | undefined,
  ) {
    void this.presenter.getCustomerList()
  }

  dispose() {
    // Makes the presenter drop answers that are still on their way.
    this.presenter.dispose()
  }

  loadCustomerList(customers: readonly CustomerListData[]) {
    this.customers.value = customers.map(withoutCountryCode)
    this.isLoading.value = false
  }

  /** Contacts that are on show already stay: only their renewal has failed. */
  notItem() {
    this.isLoading.value = false
  }

  retry = () => {
    this.isLoading.value = true
    void this.presenter.getCustomerList()
  }

  /** The way back now leads out of the search first. */
  startSearch = () => {
    this.isSearching.value = true
    this.page.onBack = this.#endSearch
  }

  clearSearch = () => {
    // The first press empties the query, and the next one, with nothing left to clear, closes the
    // search.
    if (this.query.value) this.query.value = ''
    else this.#endSearch()
  }

  pick = (customer: CustomerListData) => {
    // An undefined customerId means there is nobody to compare with, so any contact can be picked.
    if (this.customerId !== undefined && customer.id === this.customerId) {
      ToastUtils.instance.showError('এই কাস্টমারটি অলরেডি অর্ডারে সংযুক্ত আছে')
    } else {
      this.page.close(customer)
    }
  }

  #endSearch = () => {
    this.query.value = ''
    this.isSearching.value = false
    // Gives the back key its usual effect again; otherwise it would go on ending a search that is
    // already closed.
    this.page.onBack = undefined
  }
}

function find(customers: readonly CustomerListData[], query: string): readonly CustomerListData[] {
  // An empty query is contained in every text, so it shows all contacts.
  const wanted = query.toLowerCase()
  return customers.filter(({ name, phone }) =>
    [name, phone].some(text => text.toLowerCase().includes(wanted)),
  )
}

/** +8801711000501 is shown, searched and given back as 01711000501. */
function withoutCountryCode(customer: CustomerListData): CustomerListData {
  // Cuts the plus sign and two digits, and does so on a copy. A number without a plus sign is
  // passed on unchanged.
  return customer.phone.includes('+') ? { ...customer, phone: customer.phone.slice(3) } : customer
}
