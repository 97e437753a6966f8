import type { Handle } from '../../../app/page_stack'
import { askBeforeLeaving } from '../../../common/ui/form/ask_before_leaving'

/** Asks before a page is left on which something else stands by now than when it was opened. */
export function askIfChanged<Result>(page: Handle<Result>, content: () => unknown) {
  const written = () => JSON.stringify(content())
  const opened = written()
  askBeforeLeaving(page, {
    get isTouched() {
      return written() !== opened
    },
  })
}
