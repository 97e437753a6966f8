import { computed, effect, type ReadonlySignal, signal } from '@preact/signals'
import { DialogEnum } from '../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../common/ui/dialogs/dialog_helper'
import { Loaded } from '../../../common/ui/loaded'
import type { FieldDescription } from '../data/field_description'
import { type Choices, SectionRepository } from '../data/section_repository'
import type { SectionParts } from './section_parts'

/** A choice whose list comes from the back-end. What it shows as chosen is entered as soon as it shows. */
export class DropDownState {
  readonly choices: ReadonlySignal<readonly string[]>
  readonly selected: ReadonlySignal<string | undefined>
  /** Stands there as long as nothing is chosen. */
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
    this.#list = new Loaded(page, ask, { onFailure: failures.ofQuestion, onOffline: failures.ofQuestion })
    this.choices = computed(() => this.#list.value.value?.list ?? [])
    this.selected = computed(
      () => this.#picked.value ?? (isDynamicForm ? defaultAnswer(item, this.choices.value) : undefined),
    )
    this.hint = computed(() => data ?? (isDynamicForm ? undefined : this.#list.value.value?.title) ?? '')
    effect(() => void answers.enter(item, this.selected.value))
  }

  /** Asks for the list once; one that didn't come, again with each tap. */
  load = async () => {
    const isUnderWay = this.#list.isAsked && this.#list.progress.peek() === 'waiting'
    if (!isUnderWay && this.choices.peek().length === 0) await this.#list.load()
  }

  pick = (choice: string) => {
    if (this.item.id !== 'tradeLicenseExists') {
      this.#picked.value = choice
      this.parts.form.touch()
    }
    // The back-end knows whether there is a licence. Who says that he has one has to go to the bank.
    else if (choice === this.choices.peek()[0]) void DialogHelper.ask(DialogEnum.mtbAccountUnavailable)
  }
}

/** Until the list has come, and where an answer was left empty. */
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
