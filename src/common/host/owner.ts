import { OwnerSignedOut } from '../api/api_failure'

/**
 * The shop owner who is signed in at the host. Several owners may use one phone in turn, and data requested
 * for one must not be shown, stored or sent for another. The HTTP clients ensure this. Other code that
 * waits and then writes reads `Owner.current` before its first `await`, and checks `hasSignedOut` afterwards.
 */
export class Owner {
  static #current = new Owner()

  /** Called when the owner has left. Read nothing for the next owner until `forgotten` has settled. */
  static onSignOut: (dataDeleted: Promise<unknown>, isNextExpected: boolean) => void = () => {}

  /** Loads the function that deletes the owner's data from the phone's database. */
  static loadClearOwnerData: () => Promise<() => Promise<void>> = async () => async () => {}

  /** The owner's id at the host. Undefined until the host has sent it. */
  id: string | undefined

  static get current(): Owner {
    return Owner.#current
  }

  /** Ends the session. An owner who signs in again is a new `Owner`, since the data was deleted. */
  static signOut(forgotten: Promise<unknown> = Promise.resolve(), isNextExpected = true) {
    Owner.#current = new Owner()
    Owner.onSignOut(forgotten, isNextExpected)
  }

  get hasSignedOut(): boolean {
    return this !== Owner.#current
  }

  /** Throws if the owner has left. */
  assertSignedIn() {
    if (this.hasSignedOut) throw new OwnerSignedOut()
  }
}
