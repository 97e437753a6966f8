import { expect, it } from 'vitest'
import type { StoreSettings } from '../data/store_settings'
import { checklistSteps } from './checklist_steps'

const hidden = { isWebstorePublished: 0, isInventoryEmpty: 1, publishedProducts: 0 }
const empty = { ...hidden, isWebstorePublished: 1 }
const stocked = { ...empty, isInventoryEmpty: 0 }
const selling = { ...stocked, publishedProducts: 1 }

it.each<[string, StoreSettings, boolean, string[] | undefined]>([
  ['that is not published', hidden, false, ['publish', '(add)', '(share)']],
  ['without products', empty, false, ['publish done', 'add', '(share)']],
  ['without published products', stocked, true, ['publish done', 'publishProducts', '(share done)']],
  ['that was never shared', selling, false, ['publish done', 'add done', 'share']],
  ['that was shared', selling, true, ['publish done', 'add done', 'share done']],
  ['with unknown published products', { ...stocked, publishedProducts: undefined }, true, undefined],
  ['without any settings', {}, true, ['publish', '(add)', '(share)']],
])('returns the steps for a store %s', (_, settings, isShared, expected) => {
  const steps = checklistSteps(settings, isShared)?.map(({ action, isDone, isLocked }) => {
    const text = isDone ? `${action} done` : action
    return isLocked ? `(${text})` : text
  })
  expect(steps).toEqual(expected)
})
