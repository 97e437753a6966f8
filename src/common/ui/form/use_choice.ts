import { useEffect, useRef } from 'preact/hooks'
import type { FieldForm } from './field_form'

/**
 * Returns the tap handler of a field whose value is chosen on another page. The form counts as changed when
 * the value changes after a tap. A value that is filled in automatically, such as the shop's usual account,
 * doesn't count, because it can't get lost.
 */
export function useChoice(form: FieldForm | undefined, chosen: unknown, choose: (() => void) | undefined) {
  const isTapped = useRef(false)
  useEffect(() => {
    if (isTapped.current) form?.touch()
  }, [chosen])
  return () => {
    isTapped.current = true
    choose?.()
  }
}
