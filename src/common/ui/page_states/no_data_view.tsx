import { AssetImage } from '../../../assets/asset_image'
import './no_data_view.css'

/** Shows that nothing was found. Used in the books, and for payments, customers and collections. */
export function NoDataView({ message }: { message?: string }) {
  return (
    <div class="no-data">
      <AssetImage path="assets/images/empty_view.svg" width={100} />
      <b>কোন তথ্য নেই!</b>
      {message && <p>{message}</p>}
    </div>
  )
}
