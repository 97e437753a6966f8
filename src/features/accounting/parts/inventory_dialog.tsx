import { openScreen } from '../../../app/open_screen'
import { pageStack } from '../../../app/page_stack'
import type { HostSignal } from '../../../common/host/host_messages'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { Button } from '../../../common/ui/buttons/button'
import { openBookDialog } from './book_dialog'
import { markBookChanged } from './book_version'

/** Asks the owner to update the stock: profit and loss are only right if the products have buying prices. */
export async function openInventoryDialog() {
  const chosen = await openBookDialog<'old' | 'new'>(
    'স্টক আপডেট করুন',
    'assets/images/stock_calculator.png',
    close => (
      <>
        <p>
          হিসাব খাতায় সঠিক লাভক্ষতি নির্ণয় করতে পণ্যের ক্রয়মূল্য জরুরী। প্রয়োজনে নতুন পণ্য যোগ করুন অথবা পণ্য তালিকা থেকে স্টক
          আপডেট করুন।
        </p>
        <Button text="পুরাতন পণ্য" look="outlined" onClick={() => close('old')} />
        <Button text="নতুন পণ্য" look="outlined" onClick={() => close('new')} />
      </>
    ),
  )
  if (chosen === 'old') {
    await openInModuleOr('inventory_list', () =>
      openScreen('StockView', { openOnCategoryTab: false, source: '' }),
    )
  }
  if (chosen === 'new') {
    await openInModuleOr('add_inventory', () => openScreen('AddProductView', { source: 'accounting' }), 500)
  }
}

/**
 * Opens the stock screen of the module if the shop's stock has moved there, otherwise that of the host. Opens
 * neither if the owner has left the page before the host answers.
 */
async function openInModuleOr(hostScreen: HostSignal, open: () => void, pause = 0) {
  const connection = new PlatformConnection()
  const page = pageStack.top.peek()
  const isInModule = (await connection.getData('check_pos_migration')) === 'new'
  if (isInModule) await new Promise(resolve => setTimeout(resolve, pause))
  if (pageStack.top.peek() !== page) return
  if (!isInModule) return connection.sendSignal(hostScreen)
  open()
  // Stock that is bought there is also booked, so the pages of the books have to reload.
  markBookChanged()
}
