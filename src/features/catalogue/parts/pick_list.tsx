import { usePage } from '../../../app/page_stack_view'
import { AssetImage } from '../../../assets/asset_image'
import { NetworkImage } from '../../../common/ui/images/network_image'
import { NoDataView } from '../../../common/ui/page_states/no_data_view'
import './pick_list.css'

interface PickListProps<Entry> {
  entries: readonly Entry[]
  nameOf: (entry: Entry) => string | undefined
  /** Returns the address of the entry's picture. Without this function, only the names are shown. */
  pictureOf?: (entry: Entry) => string | undefined
}

/** Shows a list to choose from. A tap closes the page with the tapped entry as the result. */
export function PickList<Entry>({ entries, nameOf, pictureOf }: PickListProps<Entry>) {
  const page = usePage<Entry>()
  return (
    <div class="pick-list">
      {entries.length === 0 && <NoDataView />}
      {entries.map((entry, index) => (
        <button key={index} type="button" class="link-row" onClick={() => page.close(entry)}>
          {pictureOf && (
            <NetworkImage
              url={pictureOf(entry)}
              placeholder="assets/images/empty_box.png"
              width={32}
              height={32}
            />
          )}
          <span class="pick-list-name">{nameOf(entry)}</span>
          <AssetImage path="assets/icons/chevron_right.svg" />
        </button>
      ))}
    </div>
  )
}
