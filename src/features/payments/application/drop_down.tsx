import { useEffect, useId } from 'preact/hooks'
import { SelectLine } from '../../../common/ui/form/select_line'
import './drop_down.css'
import type { DropDownState } from './drop_down_state'

/** Shows a drop-down field that opens the phone's own list. */
export function DropDown({ state }: { state: DropDownState }) {
  const id = useId()
  useEffect(() => void state.load(), [state])
  const isAnswered = Boolean(state.selected.value ?? state.item.data)
  return (
    <div class="drop-down">
      <label class="drop-down-label" for={id}>
        {state.item.label}
      </label>
      <SelectLine isEmpty={!isAnswered}>
        {state.choices.value.length > 0 ? (
          <Choices id={id} state={state} />
        ) : (
          <NoChoices id={id} state={state} />
        )}
      </SelectLine>
    </div>
  )
}

interface PartProps {
  id: string
  state: DropDownState
}

/** Shows the selected answer even if it isn't in the list. */
function Choices({ id, state }: PartProps) {
  const choices = state.choices.value
  const selected = state.selected.value
  const shown = selected !== undefined && choices.includes(selected) ? selected : ''
  return (
    <select
      id={id}
      value={shown}
      onChange={({ currentTarget: field }) => {
        state.pick(field.value)
        // Shows the old choice again if the state has refused the new one.
        if (state.selected.peek() === selected) field.value = shown
      }}
    >
      <option value="" hidden disabled>
        {selected ?? state.hint.value}
      </option>
      {choices.map((choice, index) => (
        <option key={index}>{choice}</option>
      ))}
    </select>
  )
}

function NoChoices({ id, state }: PartProps) {
  return (
    <button id={id} type="button" onClick={state.load}>
      {state.selected.value ?? state.hint.value}
    </button>
  )
}
