import type { ComponentChildren } from 'preact'
import { AssetImage } from '../../../assets/asset_image'
import { FittedText } from '../../../common/ui/fitted_text'
import { NetworkImage } from '../../../common/ui/images/network_image'
import './account_row.css'

interface AccountRowProps {
  icon?: string | undefined
  name?: string | undefined
  /** Path of the picture that replaces an icon that can't be loaded. */
  placeholder?: string | undefined
  /** True if the account can't be edited. */
  isLocked?: boolean
  onClick?: () => void
  /** Shown at the right end of the row. */
  children?: ComponentChildren
}

/** Shows an account, a head or an account type as a list row. */
export function AccountRow({ icon, name = '', placeholder, isLocked, onClick, children }: AccountRowProps) {
  const content = (
    <>
      <AccountIcon icon={icon} placeholder={placeholder} />
      <span class={isLocked ? 'account-row-name locked' : 'account-row-name'}>
        <FittedText text={name} />
      </span>
      {isLocked && <AssetImage path="assets/images/lock_sign.svg" />}
      {children}
    </>
  )
  return onClick ? (
    <button type="button" class="link-row account-row" onClick={onClick}>
      {content}
    </button>
  ) : (
    <div class="link-row account-row">{content}</div>
  )
}

/**
 * Shows the icon of an account. An account without an icon has a different picture than one whose icon
 * can't be loaded.
 */
function AccountIcon({
  icon,
  placeholder = 'assets/images/empty_box.png',
}: Pick<AccountRowProps, 'icon' | 'placeholder'>) {
  if (icon === undefined) return <AssetImage path="assets/images/empty.svg" width={32} />
  return <NetworkImage url={icon} placeholder={placeholder} width={32} height={32} />
}
