import { computed, signal } from '@preact/signals'
import type { EnteredOptionValue } from '../../data/entered_product'
import type { OptionValueDetails } from '../../data/offers_repository'
import type { Offers } from '../offers'

/** The value that a combination has for each option, typed or picked from what other products have. */
export class OptionValuesState {
  readonly texts = signal<readonly string[]>([])
  /** Without the blanks around what was typed. */
  readonly names = computed(() =>
    this.texts.value.map((text, index) => (text === this.#storedName(index) ? text : text.trim())),
  )
  /** The first option that has no value. */
  readonly missing = computed(() => this.optionNames.find((_, index) => this.names.value[index] === ''))
  /** By the name that they belong to. */
  readonly #details = new Map<string | undefined, OptionValueDetails>()

  constructor(
    readonly optionNames: readonly string[],
    private readonly stored: readonly EnteredOptionValue[] | undefined,
    private readonly offers: Offers,
  ) {
    this.texts.value = optionNames.map((_, index) => this.#storedName(index) ?? '')
    for (const { optionValueName, details } of stored ?? [])
      if (details) this.#details.set(optionValueName, details)
  }

  /** The values of all options of this name. */
  offered(index: number): string[] {
    const options = this.offers.options.filter(({ name }) => name === this.optionNames[index])
    return options.flatMap(({ values }) => values.map(({ name }) => name))
  }

  type = (index: number, text: string) => {
    this.texts.value = this.texts.value.with(index, text)
  }

  /** What is known of a value belongs to its name, whatever option it was given to. */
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
