interface FormField {
  /** Shows the field's error, if there is one. Returns true if the field is valid. */
  validate(): boolean
  /** Passes the text to the page, unless the page already has it. */
  save?(): void
  element: HTMLElement
}

/** The fields of a form, which are checked and saved together. It belongs to the screen's state. */
export class FieldForm {
  /** True if the owner has typed or chosen something since the form was opened or saved. */
  isTouched = false
  readonly #fields = new Set<FormField>()

  touch() {
    this.isTouched = true
  }

  /** Adds a field. Returns a function that removes it. */
  add(field: FormField) {
    this.#fields.add(field)
    return () => {
      this.#fields.delete(field)
    }
  }

  /**
   * Checks all fields and shows their errors. Focuses the first invalid field; returns true if there is none.
   */
  validate(): boolean {
    const failing = [...this.#fields].filter(field => !field.validate())
    const highest = failing.reduce<FormField | undefined>(
      (first, field) => (first && isBefore(first.element, field.element) ? first : field),
      undefined,
    )
    highest?.element.focus()
    return failing.length === 0
  }

  save() {
    for (const field of this.#fields) field.save?.()
  }
}

function isBefore(one: Node, other: Node) {
  return Boolean(one.compareDocumentPosition(other) & Node.DOCUMENT_POSITION_FOLLOWING)
}
