import type { Handle } from '../../app/page_stack'
import { eventBus } from './event_bus'

/**
 * Fires an event when the form of a new record is closed, so that all open lists of these records reload.
 * This also happens if nothing was saved: the lists then show changes by the shop's other phones.
 */
export function fireWhenClosed(page: Pick<Handle<unknown>, 'result'>, event: object) {
  void page.result.then(() => eventBus.fire(event))
}
