import { pageStack } from '../../../app/page_stack'
import { AssetImage } from '../../../assets/asset_image'
import './icon_menu.css'

/** An entry of a page's menu. Menus tell their entries apart by identity. */
export interface IconMenu {
  title: string
  icon: string
}

interface IconMenuButtonProps<Entry extends IconMenu> {
  entries: readonly Entry[]
  onSelect: (entry: Entry) => void
  /** The menu was left without a choice. */
  onDismiss?: () => void
  icon?: string
  /** What screen readers say. */
  label?: string
}

/** The three dots at the end of a page's bar, or another icon there, and the menu that they open. */
export function IconMenuButton<Entry extends IconMenu>({
  entries,
  onSelect,
  onDismiss,
  icon = 'assets/icons/more_vert.svg',
  label = 'Menu',
}: IconMenuButtonProps<Entry>) {
  const open = async () => {
    const menu = pageStack.openDialog<Entry>(
      handle =>
        entries.map(entry => <MenuRow key={entry.title} {...entry} onClick={() => handle.close(entry)} />),
      { class: 'icon-menu', tapOutside: 'closes', label },
    )
    const chosen = await menu.result
    if (chosen) onSelect(chosen)
    else onDismiss?.()
  }
  return (
    <button type="button" class="icon-menu-button" aria-label={label} aria-haspopup="dialog" onClick={open}>
      <AssetImage path={icon} />
    </button>
  )
}

function MenuRow({ title, icon, onClick }: IconMenu & { onClick: () => void }) {
  return (
    <button type="button" class="icon-menu-row" onClick={onClick}>
      <AssetImage path={icon} />
      {title}
    </button>
  )
}
