import { signal } from '@preact/signals'

/** Milliseconds until the picture is given up. A PDF that waits for it is then saved without it. */
const timeout = 10_000

/** A picture that is downloaded first, because the browser can't draw another server's picture into a PDF. */
export class FetchedPicture {
  /** Undefined until the picture has arrived. */
  readonly address = signal<string | undefined>(undefined)
  /** Resolves when the download has ended, even if it failed. */
  readonly settled: Promise<void>

  constructor(url: string | undefined) {
    this.settled = url ? this.#fetch(url).catch(error => console.error(error)) : Promise.resolve()
  }

  dispose() {
    if (this.address.peek()) URL.revokeObjectURL(this.address.peek()!)
  }

  async #fetch(url: string) {
    const response = await fetch(url, { signal: AbortSignal.timeout(timeout) })
    if (response.ok) this.address.value = URL.createObjectURL(await response.blob())
  }
}
