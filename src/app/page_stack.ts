import { computed, signal } from '@preact/signals'
import type { ComponentChildren } from 'preact'
import type { ScreenName } from './screens'

/** What the opener of a page or dialog holds, and what the page itself sees of its place in the stack. */
export interface Handle<Result = void> {
  /** Settles when the entry has gone; nothing when it was left without a result. */
  readonly result: Promise<Result | undefined>
  readonly isOpen: boolean
  /** Nothing lies above it: the owner hasn't gone elsewhere. */
  readonly isOnTop: boolean
  /** Removes this entry and no other. Does nothing when it has gone already. */
  close(result?: Result): void
  /** Takes the place of closing when the user goes back. */
  onBack: (() => void) | undefined
  /** Calls the listener each time the entry is on top again; gives back how to stop. */
  onUncovered(listener: () => void): () => void
}

interface PageOptions {
  /** The screen that it shows, which `popTo` finds it by. "home" lies under all others. */
  name?: PageName
  onBack?: () => void
}

type PageName = ScreenName | 'home'

interface DialogOptions {
  /** What the back key does: close the dialog, or nothing. */
  back?: 'closes' | 'ignored'
  /** What a tap beside the dialog does. */
  tapOutside?: 'closes' | 'ignored'
  /** Read out by screen readers. Left out, a heading in the dialog has the id that `usePageTitleId` gives. */
  label?: string
  /** A sheet rises from the bottom edge. */
  shape?: 'dialog' | 'sheet'
  /** Named by the style sheet of the piece that opens the dialog. */
  class?: string
  /** What only the opener knows, such as its place beside a button. */
  style?: Record<string, string>
}

/** What an entry shows, made once when it opens. */
type Content<Result = void> = (handle: Handle<Result>) => ComponentChildren

export class Entry<Result = unknown> implements Handle<Result> {
  readonly result: Promise<Result | undefined>
  onBack: (() => void) | undefined
  readonly children: ComponentChildren
  readonly #uncovered = new Set<() => void>()
  settle!: (result: Result | undefined) => void

  constructor(
    private readonly stack: PageStack,
    readonly id: number,
    readonly kind: 'page' | 'dialog',
    readonly name: PageName | undefined,
    readonly dialog: DialogOptions,
    content: Content<Result>,
  ) {
    this.result = new Promise(resolve => {
      this.settle = resolve
    })
    this.children = content(this)
  }

  get isOpen() {
    return this.stack.entries.peek().includes(this as Entry)
  }

  get isOnTop() {
    return this.stack.top.peek() === this
  }

  close = (result?: Result) => {
    if (this.isOpen) this.stack.remove([this as Entry], result)
  }

  onUncovered(listener: () => void) {
    this.#uncovered.add(listener)
    return () => this.#uncovered.delete(listener)
  }

  tellUncovered() {
    for (const listener of [...this.#uncovered]) listener()
  }
}

/**
 * Pages, dialogs and sheets in one stack, in memory. Every step is synchronous, so that a push right after a
 * pop, or two quick backs, can't overtake each other.
 */
export class PageStack {
  readonly entries = signal<readonly Entry[]>([])
  readonly top = computed(() => this.entries.value.at(-1))
  #lastId = 0

  push<Result = void>(content: Content<Result>, options: PageOptions = {}): Handle<Result> {
    const entry = this.#add<Result>('page', content, options.name, {})
    entry.onBack ??= options.onBack
    return entry
  }

  openDialog<Result = void>(content: Content<Result>, options: DialogOptions = {}): Handle<Result> {
    const entry = this.#add<Result>('dialog', content, undefined, options)
    if (options.back === 'ignored') entry.onBack ??= () => {}
    return entry
  }

  /** Closes all that lies above the uppermost page of this screen; false when there is none. */
  popTo(name: ScreenName): boolean {
    const entries = this.entries.peek()
    const target = entries.findLastIndex(entry => entry.name === name)
    if (target < 0) return false
    this.remove(entries.slice(target + 1))
    return true
  }

  /**
   * Leaves this many entries: the given one, then what lies under it. The first page of all always stays, and
   * so does whatever lies above.
   */
  leave(from: Handle<unknown>, count: number) {
    const entries = this.entries.peek()
    const last = entries.indexOf(from as Entry)
    this.remove(entries.slice(Math.max(1, last + 1 - count), last + 1))
  }

  /** Only the first page stays. Whoever waits for the result of another one must not go on: it never comes. */
  clear() {
    this.entries.value = this.entries.peek().slice(0, 1)
  }

  /** The phone's back key: the top entry decides, nothing below it hears of it. */
  back = () => {
    const top = this.top.peek()
    if (top) (top.onBack ?? top.close)()
  }

  /** Top first, but in one step: a page that would be uncovered only to be closed itself hears nothing of it. */
  remove(left: readonly Entry[], result?: unknown) {
    const before = this.top.peek()
    this.entries.value = this.entries.peek().filter(entry => !left.includes(entry))
    for (const entry of left.toReversed()) entry.settle(result)
    if (this.top.peek() !== before) this.top.peek()?.tellUncovered()
  }

  #add<Result>(
    kind: Entry['kind'],
    content: Content<Result>,
    name: PageName | undefined,
    dialog: DialogOptions,
  ) {
    this.#lastId += 1
    const entry = new Entry<Result>(this, this.#lastId, kind, name, dialog, content)
    this.entries.value = [...this.entries.peek(), entry as unknown as Entry]
    return entry
  }
}

/** The module's one stack. */
export const pageStack = new PageStack()
