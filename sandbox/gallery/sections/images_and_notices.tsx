import { CommonHorizontalLine } from '../../../src/common/ui/common_horizontal_line'
import { CommonImageView } from '../../../src/common/ui/images/common_image_view'
import { ImageLoading } from '../../../src/common/ui/images/image_loading'
import { BannerWidgetUtils } from '../../../src/common/ui/notices/banner_widget_utils'
import { NoticeBox } from '../../../src/common/ui/notices/notice_box'
import { UpperBadgeSection } from '../../../src/common/ui/notices/upper_badge_section'
import { ToastUtils } from '../../../src/common/ui/toasts/toast_utils'
import { Specimen } from '../gallery'

export const title = 'Images and notices'

const picture = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="90" height="60"><rect width="90" height="60" fill="#fc9"/><circle cx="45" cy="30" r="25" fill="#c63"/></svg>',
)}`

export function Section() {
  return (
    <>
      <Specimen name="ImageLoading: rectangle, circle, none, failed" onSheet>
        <div style={{ display: 'flex', gap: '12px' }}>
          <ImageLoading url={picture} width={64} height={64} />
          <ImageLoading url={picture} width={64} height={64} radius={5} />
          <ImageLoading width={64} height={64} radius={32} />
          <ImageLoading url="/missing.png" width={80} height={48} />
        </div>
      </Specimen>
      <Specimen name="CommonImageView">
        <CommonImageView url={picture} />
      </Specimen>
      <Specimen name="CommonImageView, failed">
        <CommonImageView url="/missing.png" height={100} />
      </Specimen>
      <Specimen name="CommonHorizontalLine" onSheet>
        <CommonHorizontalLine />
      </Specimen>
      <Specimen name="UpperBadgeSection">
        <UpperBadgeSection />
      </Specimen>
      <Specimen name="BannerWidgetUtils">
        {BannerWidgetUtils.webStorePublishView(() => ToastUtils.instance.showInfo('webStorePublishView'))}
        {BannerWidgetUtils.webStoreLowBalanceView(() =>
          ToastUtils.instance.showInfo('webStoreLowBalanceView'),
        )}
      </Specimen>
      <Specimen name="NoticeBox" onSheet>
        <NoticeBox
          icon="assets/images/stock_warning.svg"
          message="নিষ্ক্রিয় থাকা অবস্থায় ডিজিটাল উপায়ে টাকা গ্রহণ করা যাবে না।"
        />
      </Specimen>
    </>
  )
}
