import { pageStack } from '../../../app/page_stack'
import { AssetImage } from '../../../assets/asset_image'
import { Labels } from '../labels'
import './icon_menu.css'

/** An entry of a page's menu, and the function that it calls. */
export interface MenuEntry {
  title: string
  icon?: string
  open?: () => unknown
}

interface IconMenuButtonProps<Entry extends MenuEntry> {
  entries: readonly Entry[]
  /** Called with the chosen entry, instead of its `open`. */
  onSelect?: (entry: Entry) => void
  /** Called when the menu was closed without a choice. */
  onDismiss?: () => void
  icon?: string
  /** The name for screen readers. */
  label?: string
}

/** Shows an icon in the title bar, usually three dots, that opens a menu. */
export function IconMenuButton<Entry extends MenuEntry>({
  entries,
  onSelect = entry => void entry.open?.(),
  onDismiss,
  icon = 'assets/icons/more_vert.svg',
  label = Labels.menu,
}: IconMenuButtonProps<Entry>) {
  const choose = async ({ currentTarget }: MouseEvent) => {
    const chosen = await openIconMenu(currentTarget as Element, entries, label)
    if (chosen) onSelect(chosen)
    else onDismiss?.()
  }
  return (
    <button type="button" class="icon-menu-button" aria-label={label} aria-haspopup="dialog" onClick={choose}>
      <AssetImage path={icon} />
    </button>
  )
}

/** Opens a menu next to a button. Resolves with the chosen entry, or undefined if none was chosen. */
export function openIconMenu<Entry extends MenuEntry>(
  button: Element,
  entries: readonly Entry[],
  label: string,
  current?: Entry,
): Promise<Entry | undefined> {
  const menu = pageStack.openDialog<Entry>(
    handle =>
      entries.map(entry => (
        <MenuRow
          key={entry.title}
          {...entry}
          isCurrent={entry === current}
          onClick={() => handle.close(entry)}
        />
      )),
    { class: 'icon-menu', style: placeAt(button), tapOutside: 'closes', label },
  )
  return menu.result
}

/**
 * Returns the position of the menu: below the button, or above it if there is more space. The menu is aligned
 * with the side of the button that is nearer to the edge of the screen.
 */
function placeAt(button: Element): Record<string, string> {
  const { top, bottom, left, right } = button.getBoundingClientRect()
  const isAbove = top > innerHeight - bottom
  const isAtEnd = left > innerWidth - right
  const margin = 8
  return {
    top: isAbove ? 'auto' : `${bottom}px`,
    bottom: isAbove ? `${innerHeight - top}px` : 'auto',
    left: isAtEnd ? 'auto' : `${Math.max(left, margin)}px`,
    right: isAtEnd ? `${Math.max(innerWidth - right, margin)}px` : 'auto',
    maxHeight: `${(isAbove ? top : innerHeight - bottom) - margin}px`,
  }
}

function MenuRow({
  title,
  icon,
  isCurrent,
  onClick,
}: MenuEntry & { isCurrent: boolean; onClick: () => void }) {
  return (
    <button type="button" class="link-row icon-menu-row" aria-current={isCurrent} onClick={onClick}>
      {icon && <AssetImage path={icon} />}
      {title}
    </button>
  )
}
