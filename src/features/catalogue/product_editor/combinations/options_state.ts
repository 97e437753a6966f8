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

export interface EnteredOptions {
  combination: EnteredCombination
  /** True if the options have changed, so that the other combinations no longer fit. */
  hasOtherOptions: boolean
}

/**
 * The state of the page for a product's options, such as colour and size. It leads on to the form of a
 * combination.
 */
export class OptionsState {
  readonly form = new FieldForm()
  readonly options = signal<readonly string[]>([])
  /** The name of a further option, while it is being typed. */
  readonly entry = signal('')
  /** True while a link is shown in place of the field for a further option. */
  readonly isAddLinkVisible = signal(true)
  readonly suggestionNames = computed(() => this.given.offers.options.map(({ name = '' }) => name))

  constructor(
    private readonly page: Handle<EnteredOptions>,
    private readonly given: ScreenArguments<'VariationView'>,
  ) {
    this.options.value = given.optionNames
    askBeforeLeaving(page, this.form)
  }

  showEntry = () => {
    this.isAddLinkVisible.value = false
  }

  /**
   * Adds the typed option. Returns false if the owner decides against it. Names may be repeated, and aren't
   * trimmed.
   */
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

  /** Opens the form of a combination. An option that was typed but not added is added first. */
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

  /** True if the product had no options before, so that no combination can be lost. */
  get #isFresh() {
    return this.given.optionNames.length === 0
  }

  get #isChanged() {
    const { optionNames } = this.given
    const options = this.options.value
    return options.length !== optionNames.length || options.some((name, index) => name !== optionNames[index])
  }
}
