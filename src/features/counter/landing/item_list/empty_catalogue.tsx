import { EmptyView } from '../../../../common/ui/page_states/empty_view'
import { VideoViewSection } from '../../../../common/ui/video_view_section'
import './empty_catalogue.css'

/** Shown if the shop has no products: a video about the counter, and a hint to add products. */
export function EmptyCatalogue() {
  return (
    <div class="empty-catalogue">
      <VideoViewSection featureKey="feature_pos" />
      <EmptyView
        image="assets/images/empty_box.png"
        message="লিস্টে কোন পণ্য নেই!"
        subMessage="প্রয়োজনীয় তথ্য দিয়ে লিস্টে পণ্য যোগ করুন।"
      />
    </div>
  )
}
