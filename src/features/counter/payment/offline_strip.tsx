import './offline_strip.css'

/** Shows that there is no network. What looks like a button is only text. */
export function OfflineStrip() {
  return (
    <div class="offline-strip" role="status">
      <p>{'অর্ডারটি অনলাইনে আপলোড করতে\nইন্টারনেট সংযুক্ত করুন'}</p>
      <span class="offline-strip-pill">ঠিক আছে</span>
    </div>
  )
}
