import { signal } from '@preact/signals'

/** Long enough for a slow network; whoever waits for the picture then goes on without it. */
const patience = 10_000

/** A picture as bytes: shown from its own address, it could not be drawn into a file. */
export class FetchedPicture {
  /** Nothing until it has come. */
  readonly address = signal<string | undefined>(undefined)
  /** Ends in any case. */
  readonly arrival: Promise<void>

  constructor(url: string | undefined) {
    this.arrival = url ? this.#fetch(url).catch(error => console.error(error)) : Promise.resolve()
  }

  dispose() {
    if (this.address.peek()) URL.revokeObjectURL(this.address.peek()!)
  }

  async #fetch(url: string) {
    const response = await fetch(url, { signal: AbortSignal.timeout(patience) })
    if (response.ok) this.address.value = URL.createObjectURL(await response.blob())
  }
}
