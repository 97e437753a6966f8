import { signal } from '@preact/signals'
import { failureText, mayHaveSucceeded } from '../../../common/api/api_failure'
import { FieldForm } from '../../../common/ui/form/field_form'
import { OneChange } from '../../../common/ui/one_change'
import { toasts } from '../../../common/ui/toasts/toasts'
import type { Picture } from '../../../platform/pictures'

/** The name and picture in the form of a category, a sub-category or a collection, and how they are saved. */
export class GroupForm {
  readonly name
  readonly thumb = signal<Picture | undefined>(undefined)
  readonly form = new FieldForm()
  /** True if something from this form was saved, or may have been. The opener then reloads its list. */
  hasSaved = false
  readonly #change

  constructor(name = '', tell: (text: string) => void = toasts.showError) {
    this.name = signal(name)
    this.#change = new OneChange({
      onFailure: error => {
        this.hasSaved ||= mayHaveSucceeded(error)
        tell(failureText(error))
      },
    })
  }

  /** The name and picture to send. Without a new picture, the stored one remains. */
  get entered() {
    return { name: this.name.peek(), thumb: this.thumb.peek() }
  }

  /** Runs `work` and returns its result. If it fails, shows a message and returns undefined. */
  async save<Answer>(work: () => Promise<Answer>) {
    const answer = await this.#change.run(work)
    if (answer) {
      this.hasSaved = true
      this.form.isTouched = false
    }
    return answer
  }
}
