import { signal } from '@preact/signals'
import { expect, it } from 'vitest'
import type { WeightUnits } from '../../data/form_choices_repository'
import type { FormChoices } from '../form_choices'
import { WeightState } from './weight_state'

const gram = { key: 'gm', bn: 'গ্রাম' }
const kilogram = { key: 'kg', bn: 'কেজি' }

it.each<[string, (weight: WeightState) => void, string | undefined, string]>([
  ['nothing was chosen', () => {}, 'gm', 'gm'],
  ['the back-end has no default unit', () => {}, undefined, 'gm'],
  ['a weight was typed in kilograms', weight => weight.weightTyped(), 'gm', 'kg'],
  ['the product has a unit that is no longer offered', weight => weight.chooseUnit('lb'), 'gm', 'lb'],
])('shows the right unit when the units have loaded and %s', (_, before, defaultKey, unit) => {
  const weightUnits = signal<WeightUnits | undefined>(undefined)
  const offers = {
    get weightUnits() {
      return weightUnits.value
    },
  } as FormChoices
  const state = new WeightState(offers)
  expect([state.weightUnit.value, state.units.value]).toEqual(['kg', [{ key: 'kg', label: 'কেজি' }]])
  before(state)
  weightUnits.value = { units: [gram, kilogram], defaultKey }
  expect(state.weightUnit.value).toBe(unit)
  expect(state.units.value.map(({ key }) => key)).toContain(unit)
})
