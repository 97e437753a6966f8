/*
 * Draws labelled account data as rows, each with an icon.
 */
import { AssetImage } from '../../../assets/asset_image'
import { FittedText } from '../../../common/ui/fitted_text'
import './account_facts.css'

/**
 * The label is also the key of the row, so it must be unique within one list.
 */
interface AccountFact {
  icon: string
  label: string
  /**
   * If undefined, the row stays and shows an empty text.
   */
  value: string | undefined
}

/** Lists the data of the owner's account at a gateway. */
export function AccountFacts({ facts }: { facts: AccountFact[] }) {
  return (
    <dl class="account-facts">
      {facts.map(({ icon, label, value = '' }) => (
        <div key={label}>
          <AssetImage path={icon} width={32} />
          <dt>{label}</dt>
          <dd>
            <FittedText text={value} />
          </dd>
        </div>
      ))}
    </dl>
  )
}
