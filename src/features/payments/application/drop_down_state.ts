import { computed, effect, type ReadonlySignal, signal } from '@preact/signals'
import { DialogEnum } from '../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../common/ui/dialogs/dialog_helper'
import { Loaded } from '../../../common/ui/loaded'
import type { FieldDescription } from '../data/field_description'
import { type Choices, SectionRepository } from '../data/section_repository'
import type { SectionParts } from './section_parts'

/**
 * The state of a drop-down field whose choices come from the back-end. A default choice counts as an answer
 * too.
 */
export class DropDownState {
  readonly choices: ReadonlySignal<readonly string[]>
  readonly selected: ReadonlySignal<string | undefined>
  /** Placeholder. */
  readonly hint: ReadonlySignal<string>
  readonly #list: Loaded<Choices>
  readonly #picked = signal<string | undefined>(undefined)

  constructor(
    readonly item: FieldDescription,
    private readonly parts: SectionParts,
  ) {
    const { id, data } = item
    const { page, answers, isDynamicForm, failures } = parts
    const ask = () =>
      isDynamicForm ? new SectionRepository().getBankChoices(id) : new SectionRepository().getChoices(id)
    this.#list = new Loaded(page, ask, { onFailure: failures.show, onOffline: failures.show })
    this.choices = computed(() => this.#list.value.value?.list ?? [])
    this.selected = computed(
      () => this.#picked.value ?? (isDynamicForm ? defaultAnswer(item, this.choices.value) : undefined),
    )
    this.hint = computed(() => data ?? (isDynamicForm ? undefined : this.#list.value.value?.title) ?? '')
    effect(() => void answers.enter(item, this.selected.value))
  }

  /** Loads the choices once. After a failure, each tap tries again. */
  load = async () => {
    const isUnderWay = this.#list.isRequested && this.#list.progress.peek() === 'waiting'
    if (!isUnderWay && this.choices.peek().length === 0) await this.#list.load()
  }

  pick = (choice: string) => {
    if (!this.parts.isDynamicForm || this.item.id !== 'tradeLicenseExists') {
      this.#picked.value = choice
      this.parts.form.touch()
    }
    // This answer can't be changed. An owner who has a trade licence must apply at the bank itself.
    else if (choice === this.choices.peek()[0]) void DialogHelper.ask(DialogEnum.mtbAccountUnavailable)
  }
}

/** Default answers by field id, until the choices have loaded and for answers that are stored as empty. */
const fallbacks = new Map([
  ['tradeLicenseExists', 'না'],
  ['nomineeRelation', 'Brother'],
  ['accountAuthorizationType', 'Single Signatory'],
  ['bankName', 'AB Bank Limited'],
  ['mtbBranchName', 'Head Office'],
])

function defaultAnswer({ id, data }: FieldDescription, choices: readonly string[]): string | undefined {
  const fallback = fallbacks.get(id)
  if (fallback === undefined) return undefined
  return data === undefined ? (choices[1] ?? fallback) : data || fallback
}
