import type { HostMessage } from '../../src/common/host/host_messages'
import type { Camera } from '../devices/camera'
import { sellInInstalments } from './instalments'

/** A value, or a function that gets the message's argument and returns the value. Null is an empty answer. */
export type Answer = unknown
export type Answers = Record<HostMessage, Answer> & Record<string, Answer>

interface SignedInOwner {
  token: string
  /** Shows the host's home screen. */
  leave(): void
  /** Shows a note that says which screen a real host would open now. */
  announce(screen: string): void
}

/** Screens that a real host opens for these messages. The sandbox only names them. */
const ownScreens = {
  go_to_customer_list: 'the contacts',
  go_to_report: 'a report',
  play_video: 'a video',
  inventory_list: 'the stock',
  add_inventory: 'the form for new stock',
  to_profit_loss_report: 'the report of profit and loss',
  to_due_tracker_receivable: 'the dues that customers owe',
  to_due_tracker_payable: 'the dues that the shop owes',
  to_due_tracker_home: 'the book of dues',
}

/** Returns the answers of a working host app with a signed-in owner. */
export function workingAnswers(owner: SignedInOwner, camera: Camera): Answers {
  const contact = JSON.stringify({
    customer_id: '501',
    customer_name: 'রহিমা বেগম',
    customer_mobile: '01711000501',
    customer_image: '',
  })
  const paymentStatus = JSON.stringify({
    status: 'active',
    pgw_status: 1,
    info_link: '',
    banner: '/pictures/tile/Payments.svg?width=720&height=144',
  })
  return {
    get_flavor: 'dev',
    get_version_code: 300710,
    get_jwt: () => owner.token,
    get_user_id: '1971',
    to_user_agent: 'Ledgrin (Android 13; sandbox)',
    update_jwt: (renewed: string) => {
      owner.token = renewed
    },
    logout_from_app: null,
    // Delayed, since the module may send more messages after this one.
    home: () => void setTimeout(() => owner.leave()),

    get_wallet_balance: '250.50',
    check_pos_migration: 'new',
    get_payment_setting_status: async () => (await fetch('/control/merchant')).text(),
    update_payment_setting_status: updatePaymentStatus,
    get_webstore_payment_setting_status: paymentStatus,
    get_partner_info: JSON.stringify({ name: 'রহিমা স্টোর', mobile: '01711000501' }),
    get_pos_order_id: '1',
    get_account_transaction_id: '1',

    customer_select: contact,
    customer_add: addContact,
    image_select: camera.take,
    get_accounting_video: JSON.stringify({
      video_url: 'https://videos.example.com/accounting',
      video_thumb: '',
    }),
    digital_payment_check: '1',
    digital_access: 'Active',
    emi_access: 'Active',
    payment_link: 'sent',
    emi: (sale: string) => sellInInstalments(sale, owner.token),

    ...mapValues(ownScreens, screen => () => owner.announce(screen)),

    set_clevertap_event: null,
    go_to_clevertap_event: null,
    set_fb_event: null,
    set_ekyc_event: null,

    from_ekyc: null,
  }
}

function mapValues<Key extends string, From, To>(given: Record<Key, From>, change: (value: From) => To) {
  return Object.fromEntries(
    Object.entries<From>(given).map(([key, value]) => [key, change(value)]),
  ) as Record<Key, To>
}

/** Marks the owner's identity as checked. The back-end knows all other changes of the status itself. */
async function updatePaymentStatus() {
  await fetch('/control/merchant', { method: 'POST' })
  return 'updated'
}

/** Simulates the host's form for a new contact, which the owner fills in and saves. */
async function addContact() {
  const reply = await fetch('/control/customers', {
    method: 'POST',
    body: JSON.stringify({ name: 'নতুন কাস্টমার', phone: '01311000599' }),
  })
  const { id, name, phone } = await reply.json()
  return JSON.stringify({ customer_id: id, customer_name: name, customer_mobile: phone, customer_image: '' })
}
