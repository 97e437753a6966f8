import { useState } from 'preact/hooks'
import { openScreen } from '../../../app/open_screen'
import { Page } from '../../../app/page'
import type { Products } from '../data_layer/catalogue/products'

/** Stands in for the form of a new collection: so far it only chooses the products. */
export function CollectionCreateView() {
  const [products, setProducts] = useState<readonly Products[]>([])
  const choose = async () => {
    const selectedIds = products.flatMap(({ id }) => id ?? [])
    const options = { name: '/product_list_collections' }
    const chosen = await openScreen('InventoryListCollectionView', { selectedIds }, options).result
    if (chosen) setProducts(chosen)
  }
  return (
    <Page title="নতুন কালেকশন">
      <button type="button" class="stand-in-text" onClick={choose}>
        পণ্য ম্যানেজ করুন
      </button>
      <ul>
        {products.map(({ id, name }) => (
          <li key={id} class="stand-in-text">
            {name}
          </li>
        ))}
      </ul>
    </Page>
  )
}
