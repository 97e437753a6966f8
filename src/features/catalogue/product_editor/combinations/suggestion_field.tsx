import type { ComponentChildren } from 'preact'
import { useId, useState } from 'preact/hooks'
import { normalizeForSearch, normalizeQuery } from '../../../../common/formats/search_text'
import type { FieldForm } from '../../../../common/ui/form/field_form'
import { TextInput } from '../../../../common/ui/form/text_input'
import './suggestion_field.css'

interface SuggestionFieldProps {
  /** The form that contains the field. */
  form: FieldForm
  text: string
  label: string
  hint: string
  /** All suggestions. Those that contain the typed text are shown. */
  suggestions: readonly string[]
  /** True if the keyboard opens at once. */
  startsTyping?: boolean
  onType: (text: string) => void
  onPick: (suggestion: string) => void
  /** Shown at the end of the field. */
  children?: ComponentChildren
}

/** Shows a text field with matching suggestions below it. */
export function SuggestionField({
  form,
  text,
  label,
  hint,
  suggestions,
  startsTyping,
  onType,
  onPick,
  children,
}: SuggestionFieldProps) {
  const id = useId()
  const [isTyping, setTyping] = useState(false)
  const wanted = normalizeQuery(text)
  const offers = isTyping && text ? suggestions.filter(name => normalizeForSearch(name).includes(wanted)) : []
  return (
    <div class="suggestion-field">
      <p id={id}>{label}</p>
      <div class="suggestion-field-line">
        <TextInput
          text={text}
          placeholder={hint}
          aria-labelledby={id}
          startsTyping={startsTyping}
          onText={typed => {
            form.touch()
            setTyping(true)
            onType(typed)
          }}
          onBlur={() => setTyping(false)}
        />
        {children}
      </div>
      {offers.length > 0 && (
        <ul class="suggestion-field-offers">
          {offers.map((name, index) => (
            <li key={index}>
              {/* Keeps the focus in the field. Otherwise the list would close before the tap arrives. */}
              <button
                type="button"
                onPointerDown={event => event.preventDefault()}
                onMouseDown={event => event.preventDefault()}
                onClick={() => {
                  form.touch()
                  setTyping(false)
                  onPick(name)
                }}
              >
                {name}
              </button>
            </li>
          ))}
        </ul>
      )}
    </div>
  )
}
