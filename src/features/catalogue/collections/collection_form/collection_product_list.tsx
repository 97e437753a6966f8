import { shortAmountBn } from '../../../../common/formats/amounts'
import { AddMembers, GroupMember, GroupMembers } from '../../product_groups/group_members'
import type { CollectionFormState } from './collection_form_state'

/** Shows the products of a collection. They are added and removed on the page that the button opens. */
export function CollectionProductList({
  state,
  isCounted,
}: {
  state: CollectionFormState
  isCounted: boolean
}) {
  const products = state.products.value
  const count = shortAmountBn(products.length)
  return (
    <>
      {isCounted && (
        <GroupMembers title={`মোট: ${count} টি পণ্য`}>
          {products.map(({ id, name, appThumb }) => (
            <GroupMember key={id} name={name} url={appThumb} />
          ))}
        </GroupMembers>
      )}
      <AddMembers text="পণ্য ম্যানেজ করুন" onClick={state.manageProducts} />
    </>
  )
}
