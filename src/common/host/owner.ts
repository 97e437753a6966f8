import { OwnerHasLeft } from '../api/api_failure'

/**
 * Whoever is signed in at the host. One phone may serve several, one after the other, and what was begun for one must
 * not be shown to the next, nor kept or sent for him. The HTTP clients see to that for every request. Other work that
 * waits and then writes takes `Owner.current` before its first wait, and asks it afterwards.
 */
export class Owner {
  static #current = new Owner()

  /** Called when an owner has left. Nothing may be read from the phone for the next one until `forgotten` has ended. */
  static onLeave: (forgotten: Promise<unknown>, isNextExpected: boolean) => void = () => {}

  /** Fetches what clears his data from the phone's database. */
  static fetchClearing: () => Promise<() => Promise<void>> = async () => async () => {}

  /** As the host names him; nothing until it has. */
  id: string | undefined

  static get current(): Owner {
    return Owner.#current
  }

  /** The same one who comes back counts as another: his data was cleared meanwhile. */
  static leave(forgotten: Promise<unknown> = Promise.resolve(), isNextExpected = true) {
    Owner.#current = new Owner()
    Owner.onLeave(forgotten, isNextExpected)
  }

  get hasLeft(): boolean {
    return this !== Owner.#current
  }

  /** Fails when he has left. */
  insist() {
    if (this.hasLeft) throw new OwnerHasLeft()
  }
}
