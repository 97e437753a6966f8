import { signal } from '@preact/signals'
import { PageBar } from '../../../src/app/page'
import { SearchButton, SearchField } from '../../../src/common/ui/form/search_field'

export const title = 'Search in the bar'

const isSearching = signal(false)
const text = signal('')

export function Section() {
  const field = (
    <SearchField
      text={text.value}
      hint="সার্চ করুন"
      onInput={typed => {
        text.value = typed
      }}
    />
  )
  const change = () => {
    text.value = ''
    isSearching.value = !isSearching.value
  }
  return (
    <PageBar
      title={isSearching.value ? field : 'খাতের তালিকা'}
      actions={<SearchButton isSearching={isSearching.value} onClick={change} />}
    />
  )
}
