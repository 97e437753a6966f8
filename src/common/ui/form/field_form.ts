interface FormField {
  /** Shows what is wrong with the field's text, if anything; gives whether it will do. */
  validate(): boolean
  /** Hands the text to the field's owner, unless he holds it already. */
  save?(): void
  element: HTMLElement
}

/** The fields that are checked and saved together. The screen's state owns it. */
export class FieldForm {
  /** Whether the owner has typed or chosen something since the form was opened or saved. */
  isTouched = false
  readonly #fields = new Set<FormField>()

  touch() {
    this.isTouched = true
  }

  /** Gives back how to leave the form. */
  add(field: FormField) {
    this.#fields.add(field)
    return () => {
      this.#fields.delete(field)
    }
  }

  /** Every field shows its own message; the highest one that fails takes the focus. */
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
