import { Box } from './box'
import { CategoryAdapter, ListedUnitAdapter, ProductAdapter, SaleAdapter } from './record_adapters'

/**
 * The cart and the phone's copy of the catalogue. Products are stored in blocks, since there may be thousands
 * of them.
 */
export const boxes = {
  posOrderJourneyBox: new Box('posOrderJourneyBox', SaleAdapter, 1),
  inventoryListBox: new Box('inventoryListBox', ProductAdapter, 100),
  categoryListBox: new Box('categoryListBox', CategoryAdapter, 1),
  unitListBox: new Box('unitListBox', ListedUnitAdapter, 1),
}
