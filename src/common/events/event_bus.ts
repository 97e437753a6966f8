type EventType = new () => object

/** Tells screens that lie under others of changes. Whoever listens later does not hear what has been fired. */
export class EventBus {
  readonly #listeners = new Map<EventType, Set<() => void>>()

  /** Returns at once; those who listen now hear it afterwards, in the order of firing. */
  fire(event: object) {
    const listeners = this.#listeners.get(event.constructor as EventType) ?? new Set()
    for (const listener of [...listeners]) {
      queueMicrotask(() => {
        if (listeners.has(listener)) listener()
      })
    }
  }

  /** Listens to events of exactly this type; gives back how to stop. */
  on(type: EventType, react: () => void): () => void {
    const listeners = this.#listeners.get(type) ?? new Set()
    this.#listeners.set(type, listeners)
    const listener = () => react()
    listeners.add(listener)
    return () => listeners.delete(listener)
  }
}

/** The module's one bus. */
export const eventBus = new EventBus()
