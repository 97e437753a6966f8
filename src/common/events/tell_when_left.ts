import type { Handle } from '../../app/page_stack'
import { eventBus } from './event_bus'

/**
 * For the form of a new record, which many pages open: whatever lists such records hears of it, wherever it lies. Also
 * when nothing was saved: the list then catches up with the shop's other phones.
 */
export function tellWhenLeft(page: Pick<Handle<unknown>, 'result'>, event: object) {
  void page.result.then(() => eventBus.fire(event))
}
