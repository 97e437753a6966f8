import type { Handle } from '../../../app/page_stack'
import { askBeforeLeaving } from '../../../common/ui/form/ask_before_leaving'

/** Asks the owner before the back key closes a page whose content has changed since it was opened. */
export function askIfChanged<Result>(page: Handle<Result>, content: () => unknown) {
  const written = () => JSON.stringify(content())
  const opened = written()
  askBeforeLeaving(page, {
    get isTouched() {
      return written() !== opened
    },
  })
}
