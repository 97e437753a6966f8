import { AssetImage } from '../../../assets/asset_image'
import { dayAndTimeBn } from '../../../common/formats/date_texts'
import { OrderStatus } from '../order_status'
import type { OrderLogEntry } from './order_log'

interface LogProps {
  logs: readonly OrderLogEntry[] | undefined
  onDownload: (logId: number) => void
}

/** Shows the changes and payments of an order since it was placed. */
export function LogSection({ logs, onDownload }: LogProps) {
  if (!logs?.length) return null
  return (
    <section>
      <h2>অর্ডার ইতিহাস</h2>
      {logs.map((log, index) => (
        <Entry key={index} log={log} onDownload={onDownload} />
      ))}
    </section>
  )
}

function Entry({ log, onDownload }: { log: OrderLogEntry; onDownload: (logId: number) => void }) {
  const { id, log_type, log_type_show_name, created_at, created_by_name, is_invoice_downloadable } = log
  const value = log.new_value
  return (
    <div class="order-details-row order-details-log">
      <div>
        <p class="order-details-small">{dayAndTimeBn(created_at)}</p>
        <p>{log_type_show_name}</p>
        <p class="order-details-small">{created_by_name}</p>
      </div>
      <div class="order-details-end">
        {value && (log_type === 'status_update' ? <OrderStatus status={value} /> : `৳${value}`)}
        {is_invoice_downloadable && id !== undefined && (
          <button type="button" class="order-details-download" onClick={() => onDownload(id)}>
            <AssetImage path="assets/images/pos/arrow_download.png" width={16} />
            রিসিপ্ট ডাউনলোড
          </button>
        )}
      </div>
    </div>
  )
}
