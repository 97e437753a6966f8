import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { toJsonText } from '../../../common/api/json_text'
import { askBeforeLeaving } from '../../../common/ui/form/ask_before_leaving'
import { Loaded } from '../../../common/ui/loaded'
import { OneChange } from '../../../common/ui/one_change'
import { toasts } from '../../../common/ui/toasts/toasts'
import type { HomePageSection } from '../data/home_page'
import { StoreRepository } from '../data/store_repository'
import { openStore } from '../open_store'
import { tellRefusal } from '../tell_refusal'

/** The store's home page: the banners at the top, and the sections below them. */
interface HomePage {
  banner?: HomePageSection | undefined
  sections: readonly HomePageSection[]
}

/** The state of the page that arranges the store's home page. Nothing is sent before `save`. */
export class HomePageState {
  /** Undefined until it has loaded. Saving an empty page instead would erase the shop's home page. */
  readonly homePage: Loaded<HomePage>
  /** True while there are unsaved changes. */
  isTouched = false
  readonly #repository = new StoreRepository()
  readonly #change = new OneChange({ onFailure: tellRefusal })

  constructor(private readonly page: Handle) {
    askBeforeLeaving(page, this)
    this.homePage = new Loaded(page, async () =>
      withEntries({ sections: [] }, await this.#repository.getHomePage()),
    )
  }

  openBanners = () => void openScreen('BannerListView')

  addSections = async () => {
    const entries = await openScreen('ThemeSettingsSectionView').result
    if (entries) this.#edit(homePage => withEntries(homePage, entries))
  }

  /** Moves a section. Both places count from 0; `to` is the section's place after the move. */
  move = (from: number, to: number) => {
    this.#edit(({ banner, sections }) => {
      const others = sections.toSpliced(from, 1)
      return { banner, sections: others.toSpliced(to, 0, ...sections.slice(from, from + 1)) }
    })
  }

  remove = (section: HomePageSection) => {
    this.#edit(({ banner, sections }) => ({ banner, sections: sections.filter(other => other !== section) }))
  }

  save = async () => {
    const homePage = this.homePage.value.peek()
    if (!homePage) return
    const save = () => this.#repository.saveHomePage(settingsOf(homePage))
    if (!(await this.#change.run(save))) return
    this.isTouched = false
    toasts.showSnackBar('সফলভাবে সেভ হয়েছে!')
    await openStore(this.page, this.#repository)
  }

  #edit(change: (homePage: HomePage) => HomePage) {
    const { value } = this.homePage
    if (!value.value) return
    value.value = change(value.value)
    this.isTouched = true
  }
}

/**
 * Adds entries to a home page. The banners have only one entry, which a new one replaces. Sections are
 * copied, so that the same category can be added twice.
 */
function withEntries({ banner, sections }: HomePage, entries: readonly HomePageSection[]): HomePage {
  return {
    banner: entries.findLast(isBanner) ?? banner,
    sections: [...sections, ...entries.filter(entry => !isBanner(entry)).map(entry => ({ ...entry }))],
  }
}

const isBanner = ({ type }: HomePageSection) => type === 'slider'

function settingsOf({ banner, sections }: HomePage): string {
  const entries = banner ? [banner, ...sections] : sections
  const homepage = entries.map(({ type, typeId }) =>
    typeId === undefined ? { type } : { type, type_id: typeId },
  )
  return toJsonText({ homepage })
}
