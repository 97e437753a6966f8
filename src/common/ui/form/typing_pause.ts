/** Acts once nobody types any more: each key begins the pause anew. Its owner ends it with the page. */
export class TypingPause {
  #timer: ReturnType<typeof setTimeout> | undefined

  constructor(
    private readonly act: () => void,
    private readonly milliseconds = 500,
  ) {}

  begin() {
    this.end()
    this.#timer = setTimeout(this.act, this.milliseconds)
  }

  end() {
    clearTimeout(this.#timer)
  }
}
