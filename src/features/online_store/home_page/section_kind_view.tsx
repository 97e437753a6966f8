import { openScreen } from '../../../app/open_screen'
import { Page } from '../../../app/page'
import { usePage } from '../../../app/page_stack_view'
import { AssetImage } from '../../../assets/asset_image'
import { type SectionKind, sectionKinds } from './section_kinds'
import './section_kinds.css'

const kinds = Object.keys(sectionKinds) as SectionKind[]

/** Lets the owner choose which kind of sections to add to the home page. Closes once sections were chosen. */
export function SectionKindView() {
  const page = usePage('ThemeSettingsSectionView')
  const choose = async (kind: SectionKind) => {
    const sections = await openScreen('ThemeSettingsSelectionView', { kind }).result
    if (sections) page.close(sections)
  }
  return (
    <Page title="নতুন সেকশন">
      <div class="card-page section-kinds">
        {kinds.map(kind => (
          <button type="button" key={kind} class="white-card link-row" onClick={() => choose(kind)}>
            <AssetImage path="assets/images/pos/home_category_placeholder.svg" width={40} />
            <span>
              {sectionKinds[kind].title}
              <small>{sectionKinds[kind].text}</small>
            </span>
            <AssetImage path="assets/images/next.svg" />
          </button>
        ))}
      </div>
    </Page>
  )
}
