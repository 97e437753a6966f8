import { computed } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { knownFailures } from '../../../common/api/known_failures'
import { searchedNumber, withoutCountryCode } from '../../../common/formats/phone_numbers'
import { nameOrNumber, normalizeForSearch, normalizeQuery } from '../../../common/formats/search_text'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { PageSearch } from '../../../common/ui/form/page_search'
import { Loaded } from '../../../common/ui/loaded'
import { toasts } from '../../../common/ui/toasts/toasts'
import { type Contact, getContacts } from './contact'

/** The state of the page on which the owner chooses one of the shop's contacts. */
export class CustomerListState {
  readonly customers: Loaded<readonly Contact[]>
  readonly search: PageSearch
  readonly query = computed(() => this.search.text.value ?? '')
  readonly shown = computed(() => find(this.customers.value.value ?? [], this.query.value))

  /** `customerId` belongs to the customer who is already on the order. */
  constructor(
    private readonly page: Handle<Contact>,
    private readonly customerId: string | undefined,
  ) {
    this.search = new PageSearch(page)
    this.customers = new Loaded(page, fetchCustomers, {
      onOffline: () => toasts.showWarning(knownFailures.noNetwork),
    })
  }

  /** Opens the host's screen that adds a contact. */
  addContact = async () => {
    if (await new PlatformConnection().addContact()) await this.customers.load()
  }

  /** Clears the search text, or closes the search if the text is empty. */
  clearSearch = () => {
    if (this.query.peek()) this.search.text.value = ''
    else this.search.toggle()
  }

  pick = (customer: Contact) => {
    if (this.customerId !== undefined && customer.id === this.customerId) {
      toasts.showError('এই কাস্টমারটি অলরেডি অর্ডারে সংযুক্ত আছে')
    } else {
      this.page.close(customer)
    }
  }
}

async function fetchCustomers(): Promise<readonly Contact[]> {
  const customers = await getContacts()
  return customers.map(customer => ({ ...customer, phone: withoutCountryCode(customer.phone) }))
}

function find(customers: readonly Contact[], query: string): readonly Contact[] {
  const [name, number] = [normalizeQuery(query), nameOrNumber(query)]
  return customers.filter(
    contact =>
      normalizeForSearch(contact.name).includes(name) || searchedNumber(contact.phone).includes(number),
  )
}
