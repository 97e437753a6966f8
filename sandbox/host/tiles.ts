interface Tile {
  title: string
  /** The host method that the tile calls. */
  method: string
}

/** The host's home screen: every way into the module, by feature. */
export const tileGroups: { title: string; tiles: Tile[] }[] = [
  {
    title: 'Shop',
    tiles: [
      { title: 'Quick sell', method: 'to_pos' },
      { title: 'Sell products', method: 'to_pos_list' },
      { title: 'Stock', method: 'to_stock_list' },
      { title: 'Categories', method: 'to_pos_category_list' },
      { title: 'New product', method: 'to_product_add' },
      { title: 'Sales book', method: 'to_history_list' },
      { title: 'An order', method: 'to_history_details' },
      { title: 'Online store', method: 'to_web_store' },
    ],
  },
  {
    title: 'Accounts',
    tiles: [
      { title: 'Accounting', method: 'to_accounting' },
      { title: 'Income', method: 'to_accounting_income_entry' },
      { title: 'Expense', method: 'to_accounting_expense_entry' },
      { title: 'Transfer', method: 'to_accounting_transfer_entry' },
    ],
  },
  {
    title: 'Digital payments',
    tiles: [
      { title: 'Payments', method: 'to_payment_system' },
      { title: 'Application', method: 'to_merchant_application' },
      { title: 'Set-up', method: 'to_payment_setup' },
      { title: 'Business profile', method: 'to_business_profile' },
      { title: 'Identity check', method: 'to_ekyc' },
      { title: 'Transactions', method: 'digital_transaction_list' },
      { title: 'QR items', method: 'to_qr_item_list' },
    ],
  },
  {
    title: 'From a notification',
    tiles: [
      { title: 'Merchant account', method: 'to_mtb_details' },
      { title: 'Transaction', method: 'to_account_transaction_details' },
      { title: 'Transactions', method: 'to_account_transaction_list' },
    ],
  },
  {
    title: 'Owner',
    tiles: [
      { title: 'Clear data', method: 'clear_db' },
      { title: 'Clear data (second name)', method: import.meta.env.VITE_CLEAR_DATA_NAME },
      { title: 'Unknown method', method: 'to_somewhere_new' },
    ],
  },
]
