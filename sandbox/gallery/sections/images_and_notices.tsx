import { NetworkImage } from '../../../src/common/ui/images/network_image'
import { NoticeBox } from '../../../src/common/ui/notices/notice_box'
import { LowBalanceBanner, PublishStoreBanner } from '../../../src/common/ui/notices/store_banners'
import { toasts } from '../../../src/common/ui/toasts/toasts'
import { OfflineStrip } from '../../../src/features/counter/payment/offline_strip'
import { Specimen } from '../gallery'

export const title = 'Images and notices'

const picture = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="90" height="60"><rect width="90" height="60" fill="#fc9"/><circle cx="45" cy="30" r="25" fill="#c63"/></svg>',
)}`

const looks = ['warning', 'advice', 'news', 'refusal', 'success'] as const
const message = 'নিষ্ক্রিয় থাকা অবস্থায় ডিজিটাল উপায়ে টাকা গ্রহণ করা যাবে না।'

export function Section() {
  return (
    <>
      <Specimen name="NetworkImage: rectangle, circle, none, failed" onSheet>
        <div style={{ display: 'flex', gap: '12px' }}>
          <NetworkImage url={picture} width={64} height={64} />
          <NetworkImage url={picture} width={64} height={64} isRound />
          <NetworkImage width={64} height={64} isRound />
          <NetworkImage url="/missing.png" width={80} height={48} />
        </div>
      </Specimen>
      <Specimen name="OfflineStrip">
        <OfflineStrip />
      </Specimen>
      <Specimen name="Store banners">
        <PublishStoreBanner onPublish={() => toasts.showInfo('Publish')} />
        <LowBalanceBanner onClose={() => toasts.showInfo('Close')} />
      </Specimen>
      <Specimen name="NoticeBox, each look" onSheet>
        <div style={{ display: 'grid', gap: '8px' }}>
          {looks.map(look => (
            <NoticeBox key={look} look={look} icon="assets/images/pos/info.svg" message={message} />
          ))}
        </div>
      </Specimen>
    </>
  )
}
