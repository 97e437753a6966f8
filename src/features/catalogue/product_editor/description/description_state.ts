import { signal } from '@preact/signals'
import type { Editor } from '@tiptap/core'
import type { Handle } from '../../../../app/page_stack'
import { askBeforeLeaving } from '../../../../common/ui/form/ask_before_leaving'
import { openEditor } from './description_editor'
import { purifyHtml } from './purify_html'

/** The text being written. It comes from outside and goes to customers: nothing in it may run. */
export class DescriptionState {
  readonly editor = signal<Editor | undefined>(undefined)
  /** Changes with every change of the text or the cursor. */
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

  /** Gives back how to end the editor. */
  openIn = (element: HTMLElement) => {
    const editor = openEditor(element, this.#description)
    const opened = editor.state.doc
    this.#isChanged = () => !editor.state.doc.eq(opened)
    editor.on('transaction', () => {
      this.step.value += 1
    })
    this.#html = () => {
      // What wasn't changed keeps even what the editor doesn't know.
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
