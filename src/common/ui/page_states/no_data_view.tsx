import { AssetImage } from '../../../assets/asset_image'
import './no_data_view.css'

/** Stands in a list of the book, of digital payments or of contacts in which nothing was found. */
export function NoDataView({ message }: { message?: string }) {
  return (
    <div class="no-data">
      <AssetImage path="assets/images/empty_view.svg" width={100} />
      <b>কোন তথ্য নেই!</b>
      {message && <p>{message}</p>}
    </div>
  )
}
