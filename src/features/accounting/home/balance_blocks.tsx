import { AssetImage } from '../../../assets/asset_image'
import { AmountBlock } from './amount_block'
import './balance_blocks.css'
import { isNegative } from './home_sections'

interface BalanceBlocksProps {
  isLoading: boolean
  /** Shown without its sign. Has the colour of the second part if it is negative, else that of the first. */
  total: number | undefined
  label: string
  onTotalClick: () => void
  parts: readonly [Part, Part]
}

interface Part {
  label: string
  icon: string
  color: string
  amount: number | undefined
  onClick: () => void
}

/** Shows a total above the two amounts that it consists of. */
export function BalanceBlocks({ isLoading, total, label, onTotalClick, parts }: BalanceBlocksProps) {
  return (
    <div class="balance-blocks">
      <AmountBlock
        label={label}
        amount={total && Math.abs(total)}
        color={parts[isNegative(total) ? 1 : 0].color}
        isLoading={isLoading}
        onClick={onTotalClick}
      />
      <div class="balance-blocks-parts">
        {parts.map(({ icon, ...part }) => (
          <AmountBlock
            key={part.label}
            {...part}
            icon={<AssetImage path={icon} width={28} />}
            isLoading={isLoading}
          />
        ))}
      </div>
    </div>
  )
}
