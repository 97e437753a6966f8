import { useState } from 'preact/hooks'
import { Page } from '../../../src/app/page'
import { pageStack } from '../../../src/app/page_stack'
import { usePage } from '../../../src/app/page_stack_view'
import { ApiFailure } from '../../../src/common/api/api_failure'
import { LoadedView } from '../../../src/common/ui/loaded_view'
import { type ListPage, Paged } from '../../../src/common/ui/paged'
import { PagedList } from '../../../src/common/ui/paged_list'
import { Trigger } from '../gallery'

export const title = 'Paged lists'

interface Sale {
  id: number
  day: string
  buyer: string
}

const buyers = [
  'রহিম উদ্দিন',
  'করিম স্টোর',
  'A buyer whose name is so long that it takes a second line of the row',
]
const sales = Array.from({ length: 3000 }, (_, at): Sale => {
  const id = 3000 - at
  return { id, day: `Day ${Math.ceil(id / 7)}`, buyer: buyers[id % 3]! }
})

export function Section() {
  return (
    <>
      <Trigger
        name="Next page near the end"
        onClick={() => pageStack.push(() => <Sales nextWithin={1000} />)}
      />
      <Trigger name="Next page on a pull" onClick={() => pageStack.push(() => <Sales />)} />
    </>
  )
}

function Sales({ nextWithin }: { nextWithin?: number }) {
  const page = usePage()
  const [list] = useState(() => new Paged(page, salesBook(), { keyOf: ({ id }: Sale) => id }))
  return (
    <Page title="Sales">
      <LoadedView of={list}>
        {() => (
          <PagedList of={list} nextWithin={nextWithin}>
            {(sale, before) => (
              <>
                {sale.day !== before?.day && <h2 class="gallery-day">{sale.day}</h2>}
                <button type="button" class="gallery-sale">
                  <b>#{sale.id}</b> {sale.buyer}
                </button>
              </>
            )}
          </PagedList>
        )}
      </LoadedView>
    </Page>
  )
}

/** Returns a function that loads a list of sales. The third page fails once. */
function salesBook() {
  let refusals = 1
  const ask = async (offset: number): Promise<ListPage<Sale>> => {
    if (offset === 30 && refusals-- > 0) throw new ApiFailure('The third page failed')
    const items = sales.slice(offset, offset + 15)
    return { items, next: items.length > 0 ? () => ask(offset + 15) : undefined }
  }
  return () => ask(0)
}
