import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { openTextSheet } from '../../../common/ui/form/text_sheet'
import { LoadedView } from '../../../common/ui/loaded_view'
import './social_links_view.css'
import { type SocialLink, SocialLinksState } from './social_links_state'

interface SocialEntry {
  link: SocialLink
  kind: 'link' | 'linkedPhone' | 'email'
  label: string
  hint: string
}

const entries: readonly SocialEntry[] = [
  { link: 'facebook', kind: 'link', label: 'ফেইসবুক', hint: 'ফেইসবুক পেইজের লিংক দিন' },
  { link: 'instagram', kind: 'link', label: 'ইনস্টাগ্রাম', hint: 'ইনস্টাগ্রামের লিংক দিন' },
  { link: 'whatsapp', kind: 'linkedPhone', label: 'হোয়াটসঅ্যাপ', hint: 'হোয়াটসঅ্যাপের নাম্বার দিন' },
  { link: 'youtube', kind: 'link', label: 'ইউটিউব', hint: 'ইউটিউবের লিংক দিন' },
  { link: 'email', kind: 'email', label: 'ই-মেইল', hint: 'ই-মেইল এড্রেস দিন' },
]

export function SocialLinksView() {
  const state = usePageState('SocialSettingsView', page => new SocialLinksState(page))
  const edit = ({ link, kind, label, hint }: SocialEntry, initialText: string) =>
    openTextSheet({
      title: label,
      kind,
      hint,
      initialText,
      mayBeEmpty: true,
      save: text => state.save(link, text),
    })
  return (
    <Page title="সোশাল সেটিংস">
      <LoadedView of={state.links}>
        {links => (
          <div class="card-page social-links">
            {entries.map(entry => {
              const text = links[entry.link] ?? ''
              return <Card key={entry.link} entry={entry} text={text} onClick={() => edit(entry, text)} />
            })}
          </div>
        )}
      </LoadedView>
    </Page>
  )
}

interface CardProps {
  entry: SocialEntry
  text: string
  onClick: () => void
}

function Card({ entry: { link, label }, text, onClick }: CardProps) {
  return (
    <button type="button" class="white-card link-row social-links-card" onClick={onClick}>
      <AssetImage path={`assets/images/pos/logo_${link}.png`} width={40} />
      <span>
        {label}
        {text && <small>{text}</small>}
      </span>
      <AssetImage path={text ? 'assets/images/edit_pen.svg' : 'assets/images/plus_icon.svg'} />
    </button>
  )
}
