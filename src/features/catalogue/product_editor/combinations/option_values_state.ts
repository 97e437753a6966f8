import { computed, signal } from '@preact/signals'
import type { EnteredOptionValue } from '../../data/entered_product'
import type { OptionValueDetails } from '../../data/form_choices_repository'
import type { FormChoices } from '../form_choices'

/** The values of a combination, one for each option: typed, or picked from those of other products. */
export class OptionValuesState {
  readonly texts = signal<readonly string[]>([])
  /** The values without blanks around them. An unchanged stored value keeps its blanks. */
  readonly names = computed(() =>
    this.texts.value.map((text, index) => (text === this.#storedName(index) ? text : text.trim())),
  )
  /** The name of the first option without a value. */
  readonly missing = computed(() => this.optionNames.find((_, index) => this.names.value[index] === ''))
  /** By value name: details of the value, such as a colour's code. */
  readonly #details = new Map<string | undefined, OptionValueDetails>()

  constructor(
    readonly optionNames: readonly string[],
    private readonly stored: readonly EnteredOptionValue[] | undefined,
    private readonly offers: FormChoices,
  ) {
    this.texts.value = optionNames.map((_, index) => this.#storedName(index) ?? '')
    for (const { optionValueName, details } of stored ?? [])
      if (details) this.#details.set(optionValueName, details)
  }

  /** Returns the values that other products have for the option of the same name. */
  offered(index: number): string[] {
    const options = this.offers.options.filter(({ name }) => name === this.optionNames[index])
    return options.flatMap(({ values }) => values.map(({ name }) => name))
  }

  type = (index: number, text: string) => {
    this.texts.value = this.texts.value.with(index, text)
  }

  /** Enters a suggested value. Its details are looked up by its name, in all options. */
  pick = (index: number, name: string) => {
    this.type(index, name)
    const values = this.offers.options.flatMap(option => option.values)
    const details = values.findLast(value => value.name === name)?.details
    if (details) this.#details.set(name.trim(), details)
  }

  entered(): EnteredOptionValue[] {
    return this.optionNames.map((optionName, index) => {
      const optionValueName = this.names.value[index]
      const details = this.#details.get(optionValueName)
      return { optionName, ...this.stored?.[index], optionValueName, details }
    })
  }

  #storedName(index: number) {
    return this.stored?.[index]?.optionValueName
  }
}
