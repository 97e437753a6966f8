import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { barWithSearch } from '../../../common/ui/form/search_field'
import { CustomerImage } from '../../../common/ui/images/customer_image'
import { LoadedView } from '../../../common/ui/loaded_view'
import { EmptyView } from '../../../common/ui/page_states/empty_view'
import { NoDataView } from '../../../common/ui/page_states/no_data_view'
import { WindowedList } from '../../../common/ui/windowed_list'
import type { Contact } from './contact'
import { CustomerListState } from './customer_list_state'
import './customer_list_view.css'

const newContact = '+ নতুন কন্টাক্ট'
const addButton = 'customer-list-add'

export function CustomerListView({ customerId }: { customerId?: string }) {
  const state = usePageState('CustomerListView', page => new CustomerListState(page, customerId))
  const bar = barWithSearch(state.search, {
    title: 'কন্টাক্ট লিস্ট',
    hint: 'নাম/ফোন নাম্বার লিখে সার্চ দিন',
    onCross: state.clearSearch,
  })
  return (
    <Page {...bar}>
      <div class="customer-list">
        <LoadedView of={state.customers}>
          {({ length }) => (length === 0 ? <NoContacts /> : <Contacts state={state} />)}
        </LoadedView>
        <button
          type="button"
          id={addButton}
          class="green-button customer-list-add"
          onClick={state.addContact}
        >
          {newContact}
        </button>
      </div>
    </Page>
  )
}

function NoContacts() {
  return (
    <div class="customer-list-empty">
      <EmptyView
        image="assets/images/empty_box.png"
        message="লিস্টে কোন কন্টাক্ট নেই!"
        subMessage="কন্টাক্ট যোগ করে, বাকির হিসাব করুন অথবা বিক্রির হিসাব রাখুন অথবা এসএমএস মার্কেটিং এর সময় টার্গেট করুন এবং বিক্রি করুন।"
      />
      {/* Has the same text as the button below, and presses that button. */}
      <label for={addButton}>{newContact}</label>
    </div>
  )
}

function Contacts({ state }: { state: CustomerListState }) {
  if (state.shown.value.length === 0) return <NoDataView message="এই নামে কোন তথ্য খুঁজে পাওয়া যায়নি।" />
  return (
    <WindowedList
      class="customer-list-rows"
      items={state.shown.value}
      keyOf={({ id }) => id ?? ''}
      rowHeight={76}
      scrollResetKey={state.query.value}
    >
      {customer => <ContactRow customer={customer} onPick={state.pick} />}
    </WindowedList>
  )
}

interface ContactProps {
  customer: Contact
  onPick: (customer: Contact) => void
}

function ContactRow({ customer, onPick }: ContactProps) {
  return (
    <button type="button" class="customer-list-row" onClick={() => onPick(customer)}>
      <CustomerImage url={customer.image} />
      <span class="customer-list-person">
        <span class="customer-list-name">{customer.name}</span>
        <span class="customer-list-phone">
          {customer.phone}
          {customer.is_supplier === '1' && <span class="customer-list-supplier">সাপ্লায়ার</span>}
        </span>
      </span>
      <AssetImage path="assets/images/ic_arrow_grey.svg" />
    </button>
  )
}
