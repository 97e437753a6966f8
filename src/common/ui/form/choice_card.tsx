import { useEffect, useRef } from 'preact/hooks'
import { AssetImage } from '../../../assets/asset_image'
import './choice_card.css'
import type { FieldForm } from './field_form'
import { useChoice } from './use_choice'

export interface ChoiceCardProps {
  label: string
  /** The text of the choice. Undefined until something is chosen. */
  chosen: string | undefined
  /** The form that checks this choice. */
  form?: FieldForm
  /** Returns true if the choice is missing. The card then has a red border, and the form is invalid. */
  isMissing?: () => boolean
  /** Shown below the card while the choice is missing. */
  error?: string
  isDisabled?: boolean
  /** Path of the icon at the end. */
  icon?: string
  iconColor?: string
  class?: string
  /** Opens the page with the choices. */
  onClick: () => void
}

/** Shows a form value that is chosen on another page. */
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
