import type { ComponentChildren } from 'preact'
import { AssetImage } from '../../../assets/asset_image'
import { FittedText } from '../../../common/ui/fitted_text'
import { NetworkImage } from '../../../common/ui/images/network_image'
import './account_row.css'

interface AccountRowProps {
  icon?: string | undefined
  name?: string | undefined
  /** Stands in for an icon that doesn't come. */
  placeholder?: string | undefined
  /** The back-end keeps it as it is. */
  isLocked?: boolean
  onClick?: () => void
  /** At the right end. */
  children?: ComponentChildren
}

/** An account, a head or a type of the chart in a list. */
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

/** One that nobody ever gave an icon has another picture than one whose icon doesn't come. */
function AccountIcon({
  icon,
  placeholder = 'assets/images/empty_box.png',
}: Pick<AccountRowProps, 'icon' | 'placeholder'>) {
  if (icon === undefined) return <AssetImage path="assets/images/empty.svg" width={32} />
  return <NetworkImage url={icon} standIn={placeholder} width={32} height={32} />
}
