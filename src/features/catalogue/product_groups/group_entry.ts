import { signal } from '@preact/signals'
import { failureText, mayBeMade } from '../../../common/api/api_failure'
import { FieldForm } from '../../../common/ui/form/field_form'
import { OneChange } from '../../../common/ui/one_change'
import { toasts } from '../../../common/ui/toasts/toasts'
import type { Picture } from '../../../platform/pictures'

/** What every form of a category, a sub-category or a collection begins with, and how it is saved. */
export class GroupEntry {
  readonly name
  readonly thumb = signal<Picture | undefined>(undefined)
  readonly form = new FieldForm()
  /** Whether the back-end has saved something from here, or may have: then the lists below ask anew. */
  hasSaved = false
  readonly #change

  constructor(name = '', tell: (text: string) => void = toasts.showError) {
    this.name = signal(name)
    this.#change = new OneChange({
      onFailure: error => {
        this.hasSaved ||= mayBeMade(error)
        tell(failureText(error))
      },
    })
  }

  /** Without a picture, a group keeps the one that it has. */
  get entered() {
    return { name: this.name.peek(), thumb: this.thumb.peek() }
  }

  /** Gives the answer; nothing when it has failed, which the owner is told. */
  async save<Answer>(work: () => Promise<Answer>) {
    const answer = await this.#change.make(work)
    if (answer) {
      this.hasSaved = true
      this.form.isTouched = false
    }
    return answer
  }
}
