type EventType = new () => object

/** Notifies open screens of changes, even when other pages cover them. */
export class EventBus {
  readonly #listeners = new Map<EventType, Set<() => void>>()

  /** Calls the current listeners, but only after this method has returned. Events keep their order. */
  fire(event: object) {
    const listeners = this.#listeners.get(event.constructor as EventType) ?? new Set()
    for (const listener of [...listeners]) {
      queueMicrotask(() => {
        if (listeners.has(listener)) listener()
      })
    }
  }

  /** Adds a listener for events of exactly this class. Returns a function that removes it. */
  on(type: EventType, react: () => void): () => void {
    const listeners = this.#listeners.get(type) ?? new Set()
    this.#listeners.set(type, listeners)
    const listener = () => react()
    listeners.add(listener)
    return () => listeners.delete(listener)
  }
}

/** The event bus that the whole module uses. */
export const eventBus = new EventBus()
