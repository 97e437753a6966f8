import { computed, signal } from '@preact/signals'
import type { ComponentChildren } from 'preact'
import type { ScreenName } from './screens'

/** An open page or dialog, as seen by the code that opened it and by the page itself. */
export interface Handle<Result = void> {
  /** Resolves when the entry is closed. Undefined if it was closed without a result. */
  readonly result: Promise<Result | undefined>
  readonly isOpen: boolean
  /** True while no other page or dialog is open above the entry. */
  readonly isOnTop: boolean
  /** Closes this entry and leaves those above it open. Does nothing if the entry is closed already. */
  close(result?: Result): void
  /** Called instead of `close` when the owner presses the back key. */
  onBack: (() => void) | undefined
  /** Calls `listener` each time the entry is on top again. Returns a function that removes the listener. */
  onUncovered(listener: () => void): () => void
}

interface PageOptions {
  /** The name of the page's screen, which `popTo` looks for. "home" is the lowest page of the stack. */
  name?: PageName
  onBack?: () => void
}

type PageName = ScreenName | 'home'

interface DialogOptions {
  /** Whether the back key closes the dialog. */
  back?: 'closes' | 'ignored'
  /** Whether a tap outside the dialog closes it. */
  tapOutside?: 'closes' | 'ignored'
  /** The name for screen readers. Without it, the dialog's heading needs the id from `usePageTitleId`. */
  label?: string
  /** A sheet slides in from the bottom edge of the screen. */
  shape?: 'dialog' | 'sheet'
  /** A class from the style sheet of the component that opens the dialog. */
  class?: string
  /** Inline styles, for example the position next to a button. */
  style?: Record<string, string>
}

/** Creates the content of an entry. Called once, when the entry opens. */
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

  notifyUncovered() {
    for (const listener of [...this.#uncovered]) listener()
  }
}

/**
 * The stack of open pages, dialogs and sheets, kept in memory. Every change is synchronous: a page that opens
 * right after another has closed, or two quick presses of the back key, can't take effect in the wrong order.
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

  /** Closes everything above the highest page of the named screen. Returns false if there is no such page. */
  popTo(name: ScreenName): boolean {
    const entries = this.entries.peek()
    const target = entries.findLastIndex(entry => entry.name === name)
    if (target < 0) return false
    this.remove(entries.slice(target + 1))
    return true
  }

  /**
   * Closes `count` entries: `from` and the ones directly below it. The lowest page of the stack and the
   * entries above `from` stay open.
   */
  leave(from: Handle<unknown>, count: number) {
    const entries = this.entries.peek()
    const last = entries.indexOf(from as Entry)
    this.remove(entries.slice(Math.max(1, last + 1 - count), last + 1))
  }

  /** Removes all pages but the first. Their results never resolve, so that no caller continues. */
  clear() {
    this.entries.value = this.entries.peek().slice(0, 1)
  }

  /** Handles the phone's back key: calls `onBack` of the top entry, or closes the entry if it has none. */
  back = () => {
    const top = this.top.peek()
    if (top) (top.onBack ?? top.close)()
  }

  /**
   * Removes the given entries in one step, so that only the entry on top afterwards is notified that it was
   * uncovered. The results resolve from top to bottom.
   */
  remove(left: readonly Entry[], result?: unknown) {
    const before = this.top.peek()
    this.entries.value = this.entries.peek().filter(entry => !left.includes(entry))
    for (const entry of left.toReversed()) entry.settle(result)
    if (this.top.peek() !== before) this.top.peek()?.notifyUncovered()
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

/** The stack that the whole module uses. */
export const pageStack = new PageStack()
