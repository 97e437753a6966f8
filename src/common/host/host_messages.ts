/** Questions to the host. The answer may be missing or of any type, so the caller has to check it. */
export type HostQuestion =
  | 'get_flavor'
  | 'get_version_code'
  | 'get_jwt'
  | 'get_user_id'
  | 'to_user_agent'
  | 'get_wallet_balance'
  | 'check_pos_migration'
  | 'get_payment_setting_status'
  | 'update_payment_setting_status'
  | 'get_webstore_payment_setting_status'
  | 'get_partner_info'
  | 'get_pos_order_id'
  | 'get_account_transaction_id'
  | 'go_to_customer_list'

/** Messages that send a text to the host. */
export type HostDelivery =
  | 'update_jwt'
  | 'from_ekyc'
  | 'set_ekyc_event'
  | 'set_fb_event'
  | 'set_clevertap_event'
  | 'go_to_clevertap_event'
  | 'play_video'
  | 'go_to_report'

/** Messages without a value. */
export type HostSignal =
  | 'logout_from_app'
  | 'home'
  | 'to_profit_loss_report'
  | 'to_due_tracker_receivable'
  | 'to_due_tracker_payable'
  | 'to_due_tracker_home'
  | 'inventory_list'
  | 'add_inventory'

/** Messages that have their own method in `PlatformConnection`. */
type HostService =
  | 'emi'
  | 'payment_link'
  | 'customer_select'
  | 'customer_add'
  | 'image_select'
  | 'get_accounting_video'
  | 'digital_payment_check'
  | 'digital_access'
  | 'emi_access'

export type HostMessage = HostQuestion | HostDelivery | HostSignal | HostService
