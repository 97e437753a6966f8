import { AssetImage } from '../../../assets/asset_image'
import './no_data_view.css'

/** Where the book has nothing to show. */
export function NoDataView({ message }: { message: string }) {
  return (
    <div class="no-data">
      <AssetImage path="assets/images/empty_view.svg" width={80} />
      <b>কোন তথ্য নেই!</b>
      <p>{message}</p>
    </div>
  )
}
