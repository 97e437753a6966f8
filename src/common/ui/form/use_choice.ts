import { useEffect, useRef } from 'preact/hooks'
import type { FieldForm } from './field_form'

/**
 * The tap that leads to the page of a choice. The form is touched once the choice has changed after it; one that comes
 * by itself, as a shop's usual account, is nothing that could get lost.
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
