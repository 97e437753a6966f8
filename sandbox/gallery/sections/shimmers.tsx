import { ListShimmer, type ShimmerType } from '../../../src/common/ui/list_shimmer'
import { Specimen } from '../gallery'

export const title = 'Shimmers'

const types: ShimmerType[] = ['transaction', 'category', 'summary']

export function Section() {
  return types.map(type => (
    <Specimen key={type} name={`ListShimmer ${type}`}>
      <ListShimmer type={type} count={2} />
    </Specimen>
  ))
}
