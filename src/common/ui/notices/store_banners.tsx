import { AssetImage } from '../../../assets/asset_image'
import { Labels } from '../labels'
import './store_banners.css'

/** Shows a strip that offers to publish the online store. */
export function PublishStoreBanner({ onPublish }: { onPublish: () => void }) {
  return (
    <div class="store-banners-strip publish">
      <p>অনলাইন স্টোরে পাবলিশ করে আপনার ব্যবসা বৃদ্ধি করুন।</p>
      <button type="button" onClick={onPublish}>
        <span>পাবলিশ</span>
      </button>
    </div>
  )
}

export function LowBalanceBanner({ onClose }: { onClose: () => void }) {
  return (
    <div class="store-banners-strip low-balance">
      <p>আপনার পর্যাপ্ত ব্যালেন্স নেই, তাই এস এম এস সার্ভিস বন্ধ আছে। টুলস থেকে এস এম এস কিনুন।</p>
      <button type="button" aria-label={Labels.close} onClick={onClose}>
        <AssetImage path="assets/icons/close.svg" />
      </button>
    </div>
  )
}
