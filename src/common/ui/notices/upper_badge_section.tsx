import './upper_badge_section.css'

interface UpperBadge {
  title: string
  buttonText: string
}

class UpperBadgeEnum {
  static readonly offline: UpperBadge = {
    title: 'অর্ডারটি অনলাইনে আপলোড করতে\nইন্টারনেট সংযুক্ত করুন',
    buttonText: 'ঠিক আছে',
  }
}

/** A strip that only tells; what looks like its button does nothing. */
export function UpperBadgeSection({ badge = UpperBadgeEnum.offline }: { badge?: UpperBadge }) {
  return (
    <div class="upper-badge" role="status">
      <p>{badge.title}</p>
      <span class="upper-badge-pill">{badge.buttonText}</span>
    </div>
  )
}
