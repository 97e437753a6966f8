import { expect, it } from 'vitest'
import type { WebstoreSettings } from '../data/webstore_settings'
import { onBoardSteps } from './on_board_steps'

const hidden = { isWebstorePublished: 0, isInventoryEmpty: 1, publishedProducts: 0 }
const empty = { ...hidden, isWebstorePublished: 1 }
const stocked = { ...empty, isInventoryEmpty: 0 }
const selling = { ...stocked, publishedProducts: 1 }

it.each<[string, WebstoreSettings, boolean, string[] | undefined]>([
  ['that is hidden', hidden, false, ['publish', '(add)', '(share)']],
  ['without products', empty, false, ['publish done', 'add', '(share)']],
  ['that hides its products', stocked, true, ['publish done', 'publishProducts', '(share done)']],
  ['that nobody has heard of', selling, false, ['publish done', 'add done', 'share']],
  ['that was shared', selling, true, ['publish done', 'add done', 'share done']],
  ['with unknown products', { ...stocked, publishedProducts: undefined }, true, undefined],
  ['of which nothing is known', {}, true, ['publish', '(add)', '(share)']],
])('leads on a store %s', (_, settings, isShared, expected) => {
  const steps = onBoardSteps(settings, isShared)?.map(({ action, isDone, isInvisible }) => {
    const text = isDone ? `${action} done` : action
    return isInvisible ? `(${text})` : text
  })
  expect(steps).toEqual(expected)
})
