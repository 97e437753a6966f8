import walletIcon from '@material-design-icons/svg/round/account_balance_wallet.svg'
import addIcon from '@material-design-icons/svg/round/add_box.svg'
import applicationIcon from '@material-design-icons/svg/round/assignment.svg'
import identityIcon from '@material-design-icons/svg/round/badge.svg'
import businessIcon from '@material-design-icons/svg/round/business.svg'
import categoryIcon from '@material-design-icons/svg/round/category.svg'
import clearIcon from '@material-design-icons/svg/round/delete_sweep.svg'
import unknownIcon from '@material-design-icons/svg/round/help_outline.svg'
import stockIcon from '@material-design-icons/svg/round/inventory_2.svg'
import listIcon from '@material-design-icons/svg/round/list_alt.svg'
import bookIcon from '@material-design-icons/svg/round/menu_book.svg'
import expenseIcon from '@material-design-icons/svg/round/north_east.svg'
import paymentsIcon from '@material-design-icons/svg/round/payments.svg'
import sellIcon from '@material-design-icons/svg/round/point_of_sale.svg'
import qrIcon from '@material-design-icons/svg/round/qr_code_2.svg'
import receiptIcon from '@material-design-icons/svg/round/receipt_long.svg'
import basketIcon from '@material-design-icons/svg/round/shopping_basket.svg'
import incomeIcon from '@material-design-icons/svg/round/south_west.svg'
import storeIcon from '@material-design-icons/svg/round/storefront.svg'
import transferIcon from '@material-design-icons/svg/round/swap_horiz.svg'
import setUpIcon from '@material-design-icons/svg/round/tune.svg'

interface Tile {
  title: string
  /** The module's method that the tile calls. */
  method: string
  icon: string
}

/** The tiles of the host's home screen, by subject. Each calls a method of the module. */
export const tileGroups: { title: string; tiles: Tile[] }[] = [
  {
    title: 'Shop',
    tiles: [
      { title: 'Quick sell', method: 'to_pos', icon: sellIcon },
      { title: 'Sell products', method: 'to_pos_list', icon: basketIcon },
      { title: 'Sales book', method: 'to_history_list', icon: bookIcon },
      { title: 'One order', method: 'to_history_details', icon: receiptIcon },
      { title: 'Stock', method: 'to_stock_list', icon: stockIcon },
      { title: 'Categories', method: 'to_pos_category_list', icon: categoryIcon },
      { title: 'New product', method: 'to_product_add', icon: addIcon },
      { title: 'Online store', method: 'to_web_store', icon: storeIcon },
    ],
  },
  {
    title: 'Accounts',
    tiles: [
      { title: 'Accounting', method: 'to_accounting', icon: walletIcon },
      { title: 'Income', method: 'to_accounting_income_entry', icon: incomeIcon },
      { title: 'Expense', method: 'to_accounting_expense_entry', icon: expenseIcon },
      { title: 'Transfer', method: 'to_accounting_transfer_entry', icon: transferIcon },
    ],
  },
  {
    title: 'Digital payments',
    tiles: [
      { title: 'Payments', method: 'to_payment_system', icon: paymentsIcon },
      { title: 'Application', method: 'to_merchant_application', icon: applicationIcon },
      { title: 'Set-up', method: 'to_payment_setup', icon: setUpIcon },
      { title: 'Business profile', method: 'to_business_profile', icon: businessIcon },
      { title: 'Identity check', method: 'to_ekyc', icon: identityIcon },
      { title: 'Transactions', method: 'digital_transaction_list', icon: listIcon },
    ],
  },
  {
    title: 'Opened from a notification',
    tiles: [
      { title: 'Merchant account', method: 'to_mtb_details', icon: businessIcon },
      { title: 'One transaction', method: 'to_account_transaction_details', icon: receiptIcon },
      { title: 'Transactions', method: 'to_account_transaction_list', icon: listIcon },
    ],
  },
  {
    title: 'Other calls',
    tiles: [
      { title: 'QR items: opens nothing', method: 'to_qr_item_list', icon: qrIcon },
      { title: 'Clear data', method: 'clear_db', icon: clearIcon },
      { title: 'Clear data, second name', method: import.meta.env.VITE_CLEAR_DATA_NAME, icon: clearIcon },
      { title: 'Unknown method', method: 'to_somewhere_new', icon: unknownIcon },
    ],
  },
]
