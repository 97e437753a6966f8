import { Page } from '../../../../app/page'
import { usePageState } from '../../../../app/use_page_state'
import { dayAndTimeBn } from '../../../../common/formats/date_texts'
import { LoadedView } from '../../../../common/ui/loaded_view'
import { EmptyView } from '../../../../common/ui/page_states/empty_view'
import type { ProductChange } from '../../data/product_log'
import { ProductLogState } from './product_log_state'
import './product_log_view.css'

/** Shows the log of a product's changes: what was changed, by whom and when. */
export function ProductLogView({ productId }: { productId: string }) {
  const { changes } = usePageState('ProductLogView', page => new ProductLogState(page, productId))
  return (
    <Page title="বিস্তারিত লগ" isText>
      <LoadedView of={changes}>{shown => <ChangeRows changes={shown} />}</LoadedView>
    </Page>
  )
}

function ChangeRows({ changes }: { changes: readonly ProductChange[] }) {
  if (changes.length === 0)
    return <EmptyView image="assets/images/empty_box.png" message="এই পণ্যের কোন লগ নেই! " subMessage="" />
  return (
    <ul class="product-log">
      {changes.map((change, index) => (
        <ChangeRow key={index} change={change} />
      ))}
    </ul>
  )
}

function ChangeRow({ change: { title, text, createdBy, createdAt } }: { change: ProductChange }) {
  return (
    <li>
      {title && <p class="product-log-label">{`${title}: `}</p>}
      <p class="product-log-text">{text}</p>
      <p class="product-log-label">{'আপডেট করেছেন: '}</p>
      <p>{[createdBy, dayAndTimeBn(createdAt)].filter(Boolean).join(', ')}</p>
    </li>
  )
}
