import './offline_strip.css'

/** Only tells; what looks like its button does nothing. */
export function OfflineStrip() {
  return (
    <div class="offline-strip" role="status">
      <p>{'অর্ডারটি অনলাইনে আপলোড করতে\nইন্টারনেট সংযুক্ত করুন'}</p>
      <span class="offline-strip-pill">ঠিক আছে</span>
    </div>
  )
}
