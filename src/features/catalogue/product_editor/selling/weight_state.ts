import { computed, signal } from '@preact/signals'
import type { FormChoices } from '../form_choices'

const kilogram = { key: 'kg', label: 'কেজি' }

/** The weight of one piece. It can be entered before the back-end's units have loaded, or without them. */
export class WeightState {
  readonly weight = signal('1')
  readonly #chosenUnit = signal<string | undefined>(undefined)
  readonly #offeredUnits = computed(() =>
    (this.offers.weightUnits?.units ?? []).flatMap(({ key, bn }) =>
      key === undefined ? [] : [{ key, label: bn ?? key }],
    ),
  )
  /** The key of the unit that is shown. */
  readonly weightUnit = computed(
    () =>
      this.#chosenUnit.value ??
      this.offers.weightUnits?.defaultKey ??
      this.#offeredUnits.value[0]?.key ??
      kilogram.key,
  )
  readonly units = computed(() => {
    const offered = this.#offeredUnits.value
    const key = this.weightUnit.value
    if (offered.some(unit => unit.key === key)) return offered
    return [key === kilogram.key ? kilogram : { key, label: key }, ...offered]
  })

  constructor(private readonly offers: FormChoices) {}

  chooseUnit = (key: string | undefined) => {
    this.#chosenUnit.value = key
  }

  /** Keeps the shown unit once a weight was typed for it, even if other units load later. */
  weightTyped = () => this.chooseUnit(this.weightUnit.value)
}
