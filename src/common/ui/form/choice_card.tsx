import { useEffect, useRef } from 'preact/hooks'
import { AssetImage } from '../../../assets/asset_image'
import './choice_card.css'
import type { FieldForm } from './field_form'
import { useChoice } from './use_choice'

export interface ChoiceCardProps {
  label: string
  /** The choice in words, once there is one. */
  chosen: string | undefined
  /** The form that checks this choice. */
  form?: FieldForm
  /** Asked whenever the card is drawn, for its red border, and when the form is checked. */
  isMissing?: () => boolean
  /** Stands under the card while the choice is missing. */
  error?: string
  isDisabled?: boolean
  /** Path of the picture at the end. */
  icon?: string
  iconColor?: string
  class?: string
  /** Leads to the page that offers the choice. */
  onClick: () => void
}

/** A value that is chosen on a page of its own. */
export function ChoiceCard({
  label,
  chosen,
  form,
  isMissing,
  error,
  isDisabled,
  icon = 'assets/icons/chevron_right.svg',
  iconColor = 'var(--grey-82)',
  class: look = '',
  onClick,
}: ChoiceCardProps) {
  const card = useRef<HTMLButtonElement>(null)
  const latest = useRef(isMissing)
  latest.current = isMissing
  useEffect(() => form?.add({ element: card.current!, validate: () => !latest.current?.() }), [form])
  const choose = useChoice(form, chosen, onClick)
  const isMarked = isMissing?.()
  return (
    <>
      <button
        ref={card}
        type="button"
        class={`choice-card ${isMarked ? 'missing' : ''} ${look}`}
        disabled={isDisabled}
        onClick={choose}
      >
        <span class="choice-card-text">
          <span>{label}</span>
          <b>{chosen ?? 'যোগ করুন'}</b>
        </span>
        <AssetImage path={icon} color={iconColor} />
      </button>
      {isMarked && error && (
        <p class="choice-card-error" role="alert">
          {error}
        </p>
      )}
    </>
  )
}
