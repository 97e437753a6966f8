import { computed, signal } from '@preact/signals'
import type { Offers } from '../offers'

const kilogram = { key: 'kg', label: 'কেজি' }

/** The weight of one piece. It can be entered before the back-end's units have loaded, or without them. */
export class WeightState {
  readonly weight = signal('1')
  readonly #heldUnit = signal<string | undefined>(undefined)
  readonly #offeredUnits = computed(() =>
    (this.offers.weightUnits?.units ?? []).flatMap(({ key, bn }) =>
      key === undefined ? [] : [{ key, label: bn ?? key }],
    ),
  )
  /** The key of the unit that is shown. */
  readonly weightUnit = computed(
    () =>
      this.#heldUnit.value ??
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

  constructor(private readonly offers: Offers) {}

  chooseUnit = (key: string | undefined) => {
    this.#heldUnit.value = key
  }

  /** Keeps the shown unit once a weight was typed for it, even if other units load later. */
  weightTyped = () => this.chooseUnit(this.weightUnit.value)
}
