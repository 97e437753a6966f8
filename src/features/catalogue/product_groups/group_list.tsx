import { AssetImage } from '../../../assets/asset_image'
import { shortAmountBn } from '../../../common/formats/amounts'
import { NetworkImage } from '../../../common/ui/images/network_image'
import { WindowedList } from '../../../common/ui/windowed_list'
import './group_list.css'

/** A category or a collection. */
interface Group {
  id?: number
  name?: string
  thumb?: string
  /** The number of products in the group. */
  products?: number
}

interface GroupListProps<Listed extends Group> {
  groups: readonly Listed[]
  onTap: (group: Listed) => void
}

/** Shows the list of all categories or collections, below a bar with their number. */
export function GroupList<Listed extends Group>({ groups, onTap }: GroupListProps<Listed>) {
  return (
    <div class="group-list">
      <p class="group-list-total">মোট: {shortAmountBn(groups.length)}</p>
      <WindowedList items={groups} keyOf={({ id }) => id ?? ''} rowHeight={69}>
        {group => <GroupRow group={group} onTap={() => onTap(group)} />}
      </WindowedList>
    </div>
  )
}

function GroupRow({ group, onTap }: { group: Group; onTap: () => void }) {
  const { name, thumb, products = 0 } = group
  return (
    <button type="button" class="link-row group-list-row" onClick={onTap}>
      <NetworkImage url={thumb} placeholder="assets/images/default_placeholder.jpg" width={36} height={36} />
      <span class="group-list-middle">
        <span class="group-list-name">{name}</span>
        <span class="group-list-products">
          মোট পণ্য: <b>{shortAmountBn(products)}</b> টি
        </span>
      </span>
      <AssetImage path="assets/icons/chevron_right.svg" />
    </button>
  )
}
