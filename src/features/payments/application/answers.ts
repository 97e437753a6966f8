import type { FieldDescription } from '../data/field_description'
import { answerError } from './answer_rules'

/** What was entered in a section: each field once, where it was first entered, with its latest answer. */
export class Answers {
  readonly #values = new Map<string, string>()

  get values(): ReadonlyMap<string, string> {
    return this.#values
  }

  /** Takes an answer that will do, and gives whether it does. */
  enter(item: FieldDescription, answer: string | undefined): boolean {
    if (answer === undefined || answerError(item, answer) !== undefined) return false
    this.#values.set(item.id, answer)
    return true
  }

  /** A picture stands for itself, whatever rules the field's name brings for texts. */
  enterPicture(item: FieldDescription, path: string) {
    this.#values.set(item.id, path)
  }
}
