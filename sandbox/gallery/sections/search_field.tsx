import { PageBar } from '../../../src/app/page'
import { PageSearch } from '../../../src/common/ui/form/page_search'
import { barWithSearch } from '../../../src/common/ui/form/search_field'

export const title = 'Search in the bar'

const search = new PageSearch({ onBack: undefined })

export function Section() {
  return <PageBar {...barWithSearch(search, { title: 'খাতের তালিকা', hint: 'সার্চ করুন' })} />
}
