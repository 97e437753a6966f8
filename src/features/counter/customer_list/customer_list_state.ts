import { computed } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { knownFailures } from '../../../common/api/known_failures'
import { latinDigits } from '../../../common/formats/amounts'
import { searchText, wantedText } from '../../../common/formats/search_text'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { PageSearch } from '../../../common/ui/form/page_search'
import { Loaded } from '../../../common/ui/loaded'
import { toasts } from '../../../common/ui/toasts/toasts'
import { type Contact, getContacts } from './contact'

/** The shop's contacts, one of which the page gives back. */
export class CustomerListState {
  readonly customers: Loaded<readonly Contact[]>
  readonly search: PageSearch
  readonly query = computed(() => this.search.text.value ?? '')
  readonly shown = computed(() => find(this.customers.value.value ?? [], this.query.value))

  /** `customerId` is on the order already. */
  constructor(
    private readonly page: Handle<Contact>,
    private readonly customerId: string | undefined,
  ) {
    this.search = new PageSearch(page)
    this.customers = new Loaded(page, fetchCustomers, {
      onOffline: () => toasts.showWarning(knownFailures.noNetwork),
    })
  }

  /** The host's own screen adds a contact. */
  addContact = async () => {
    if (await new PlatformConnection().addContact()) await this.customers.load()
  }

  /** Ends the search once there is nothing to clear. */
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
  return (await getContacts()).map(withoutCountryCode)
}

function find(customers: readonly Contact[], query: string): readonly Contact[] {
  const wanted = wantedText(query)
  // A Bengali keyboard writes a phone number in Bengali digits.
  const number = latinDigits(wanted)
  return customers.filter(
    ({ name, phone }) => searchText(name).includes(wanted) || latinDigits(phone).includes(number),
  )
}

/** +8801711000501 is shown, searched and given back as 01711000501. */
function withoutCountryCode(customer: Contact): Contact {
  return customer.phone.includes('+') ? { ...customer, phone: customer.phone.slice(3) } : customer
}
