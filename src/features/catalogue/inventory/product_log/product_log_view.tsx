import { Page } from '../../../../app/page'
import { usePageState } from '../../../../app/use_page_state'
import { DateFormatUtils } from '../../../../common/formats/date_util'
import { LoadedView } from '../../../../common/ui/loaded_view'
import { EmptyView } from '../../../../common/ui/page_states/empty_view'
import type { Logs } from '../../data/product_log'
import { ProductLogState } from './product_log_state'
import './product_log_view.css'

/** What has been changed of one product, by whom and when. */
export function ProductLogView({ productId }: { productId: string }) {
  const { logs } = usePageState('ProductLogView', page => new ProductLogState(page, productId))
  return (
    <Page title="বিস্তারিত লগ">
      <LoadedView of={logs}>{shown => <LogRows logs={shown} />}</LoadedView>
    </Page>
  )
}

function LogRows({ logs }: { logs: readonly Logs[] }) {
  if (logs.length === 0)
    return <EmptyView image="assets/images/empty_box.png" message="এই পণ্যের কোন লগ নেই! " subMessage="" />
  return (
    <ul class="product-log">
      {logs.map((log, index) => (
        <LogRow key={index} log={log} />
      ))}
    </ul>
  )
}

function LogRow({ log: { logTypeShowName, log, createdBy, createdAt } }: { log: Logs }) {
  return (
    <li>
      {logTypeShowName?.bn && <p class="product-log-label">{`${logTypeShowName.bn}: `}</p>}
      <p class="product-log-text">{log?.bn}</p>
      <p class="product-log-label">{'আপডেট করেছেন: '}</p>
      <p>{[createdBy, createdAt && dateTextOf(createdAt)].filter(Boolean).join(', ')}</p>
    </li>
  )
}

/** A time in another form is shown as it came. */
function dateTextOf(time: string) {
  try {
    return DateFormatUtils.instance.formatDateWithTime(time)
  } catch {
    return time
  }
}
