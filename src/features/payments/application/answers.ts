import type { FieldDescription } from '../data/field_description'
import { answerError } from './answer_rules'

/** The answers of a section by field id, in the order in which the fields were first answered. */
export class Answers {
  readonly #values = new Map<string, string>()

  get values(): ReadonlyMap<string, string> {
    return this.#values
  }

  /** Stores a valid answer. Returns false if the answer is invalid. */
  enter(item: FieldDescription, answer: string | undefined): boolean {
    if (answer === undefined || answerError(item, answer) !== undefined) return false
    this.#values.set(item.id, answer)
    return true
  }

  /** Stores a picture without checking it: the rules for the field's id only apply to texts. */
  enterPicture(item: FieldDescription, path: string) {
    this.#values.set(item.id, path)
  }
}
