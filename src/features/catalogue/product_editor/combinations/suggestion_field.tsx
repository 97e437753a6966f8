import type { ComponentChildren } from 'preact'
import { useId, useState } from 'preact/hooks'
import { searchText, wantedText } from '../../../../common/formats/search_text'
import type { FieldForm } from '../../../../common/ui/form/field_form'
import { TextInput } from '../../../../common/ui/form/text_input'
import './suggestion_field.css'

interface SuggestionFieldProps {
  /** The form that this line belongs to. */
  form: FieldForm
  text: string
  label: string
  hint: string
  /** Those that contain the text are offered while it is being typed. */
  suggestions: readonly string[]
  /** The keyboard opens by itself. */
  startsTyping?: boolean
  onType: (text: string) => void
  onPick: (suggestion: string) => void
  /** Stands at the end of the line. */
  children?: ComponentChildren
}

/** A line to type into, with what fits from a list under it. */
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
  const wanted = wantedText(text)
  const offers = isTyping && text ? suggestions.filter(name => searchText(name).includes(wanted)) : []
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
              {/* The field keeps the focus, and with it the list, until the tap has landed. */}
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
