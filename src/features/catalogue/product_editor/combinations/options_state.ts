import { computed, signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'
import type { ScreenArguments } from '../../../../app/screens'
import { DialogEnum } from '../../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../../common/ui/dialogs/dialog_helper'
import { askBeforeLeaving } from '../../../../common/ui/form/ask_before_leaving'
import { FieldForm } from '../../../../common/ui/form/field_form'
import type { EnteredCombination } from '../../data/entered_product'

export const mostOptions = 4

export interface FirstCombination {
  combination: EnteredCombination
  /** The combinations so far have values for other options. */
  hasOtherOptions: boolean
}

/** The options in which a product comes, such as colour and size. They lead on to the first combination of values. */
export class OptionsState {
  readonly form = new FieldForm()
  readonly options = signal<readonly string[]>([])
  /** A further option, while it is being typed. */
  readonly entry = signal('')
  /** Its field waits behind a link. */
  readonly isAddLinkVisible = signal(true)
  readonly suggestionNames = computed(() => this.given.offers.options.map(({ name = '' }) => name))

  constructor(
    private readonly page: Handle<FirstCombination>,
    private readonly given: ScreenArguments<'VariationView'>,
  ) {
    this.options.value = given.optionNames
    askBeforeLeaving(page, this.form)
  }

  showEntry = () => {
    this.isAddLinkVisible.value = false
  }

  /** A name may come twice, and keeps its blanks. Gives whether the owner wants it after all. */
  add = async () => {
    const name = this.entry.peek()
    this.entry.value = ''
    this.isAddLinkVisible.value = true
    const isWanted = this.#isFresh || (await DialogHelper.ask(DialogEnum.variationAddConfirm))
    if (isWanted) this.options.value = [...this.options.value, name]
    return isWanted
  }

  remove = async (index: number) => {
    if (!this.#isFresh && !(await DialogHelper.ask(DialogEnum.variationDeleteConfirm))) return
    this.options.value = this.options.value.filter((_, other) => other !== index)
    this.form.touch()
  }

  /** Also with the option that was typed last, whether it was added or not. */
  goOn = async () => {
    if (this.hasEntry && !(await this.add())) return
    const optionNames = this.options.value
    if (optionNames.length === 0) return
    const combination = await openScreen('VariantView', {
      ...this.given,
      optionNames,
      source: 'add_variation',
    }).result
    if (combination && combination !== 'removed')
      this.page.close({ combination, hasOtherOptions: this.#isChanged })
  }

  get hasEntry() {
    return this.entry.value.trim() !== ''
  }

  /** No combination can lose anything yet. */
  get #isFresh() {
    return this.given.optionNames.length === 0
  }

  get #isChanged() {
    const { optionNames } = this.given
    const options = this.options.value
    return options.length !== optionNames.length || options.some((name, index) => name !== optionNames[index])
  }
}
