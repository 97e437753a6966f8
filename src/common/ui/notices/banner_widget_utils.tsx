import { AssetImage } from '../../../assets/asset_image'
import { Spoken } from '../spoken'
import './store_banner.css'

/** Strips across the page about the shop's online store. Whoever places one decides when it shows. */
export class BannerWidgetUtils {
  static webStorePublishView(onPublish: () => void) {
    return (
      <div class="store-banner publish">
        <p>অনলাইন স্টোরে পাবলিশ করে আপনার ব্যবসা বৃদ্ধি করুন।</p>
        <button type="button" onClick={onPublish}>
          <span>পাবলিশ</span>
        </button>
      </div>
    )
  }

  static webStoreLowBalanceView(onClose: () => void) {
    return (
      <div class="store-banner low-balance">
        <p>আপনার পর্যাপ্ত ব্যালেন্স নেই, তাই এস এম এস সার্ভিস বন্ধ আছে। টুলস থেকে এস এম এস কিনুন।</p>
        <button type="button" aria-label={Spoken.close} onClick={onClose}>
          <AssetImage path="assets/icons/close.svg" />
        </button>
      </div>
    )
  }
}
