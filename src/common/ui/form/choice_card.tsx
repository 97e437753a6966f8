import { useEffect, useRef } from 'preact/hooks'
import { AssetImage } from '../../../assets/asset_image'
import { ColorUtils } from '../colors'
import './choice_card.css'
import type { FieldForm } from './field_form'

interface ChoiceCardProps {
  label: string
  /** The choice in words, once there is one. */
  chosen: string | undefined
  /** The form that checks this choice. */
  form?: FieldForm
  /** Asked whenever the card is drawn, for its red border, and when the form is checked. */
  isMissing?: () => boolean
  isDisabled?: boolean
  /** Path of the picture at the end. */
  icon?: string
  /** Leads to the page that offers the choice. */
  onClick: () => void
}

/** A value that is chosen on a page of its own. */
export function ChoiceCard({
  label,
  chosen,
  form,
  isMissing,
  isDisabled,
  icon = 'assets/icons/chevron_right.svg',
  onClick,
}: ChoiceCardProps) {
  const card = useRef<HTMLButtonElement>(null)
  const latest = useRef(isMissing)
  latest.current = isMissing
  useEffect(() => form?.add({ element: card.current!, validate: () => !latest.current?.() }), [form])
  return (
    <button
      ref={card}
      type="button"
      class={isMissing?.() ? 'choice-card missing' : 'choice-card'}
      disabled={isDisabled}
      onClick={onClick}
    >
      <span class="choice-card-text">
        <span>{label}</span>
        <b>{chosen ?? 'যোগ করুন'}</b>
      </span>
      <AssetImage path={icon} color={ColorUtils.grey3} />
    </button>
  )
}
