import { signal } from '@preact/signals'
import type { Editor } from '@tiptap/core'
import type { Handle } from '../../../../app/page_stack'
import { askBeforeLeaving } from '../../../../common/ui/form/ask_before_leaving'
import { openEditor } from './description_editor'
import { purifyHtml } from './purify_html'

/**
 * The state of the page on which the owner edits a product's description. Scripts are removed from the text,
 * since it may come from elsewhere and is shown to customers.
 */
export class DescriptionState {
  readonly editor = signal<Editor | undefined>(undefined)
  /** Increases with every change of the text or the cursor. */
  readonly step = signal(0)
  readonly #description: string

  constructor(
    private readonly page: Handle<string>,
    description = '',
  ) {
    this.#description = purifyHtml(description)
    askBeforeLeaving(page, this)
  }

  get isTouched() {
    return this.#isChanged()
  }

  /** Opens the editor in `element`. Returns a function that closes it. */
  openIn = (element: HTMLElement) => {
    const editor = openEditor(element, this.#description)
    const opened = editor.state.doc
    this.#isChanged = () => !editor.state.doc.eq(opened)
    editor.on('transaction', () => {
      this.step.value += 1
    })
    this.#html = () => {
      // An unchanged text also keeps the formatting that the editor doesn't support.
      if (!this.#isChanged()) return this.#description
      return editor.isEmpty ? '' : purifyHtml(editor.getHTML())
    }
    this.editor.value = editor
    return () => editor.destroy()
  }

  save = () => this.page.close(this.#html())

  #isChanged = () => false
  #html = () => this.#description
}
