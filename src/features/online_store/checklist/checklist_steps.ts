import type { StoreSettings } from '../data/store_settings'

type Action = 'publish' | 'add' | 'publishProducts' | 'share'

export interface ChecklistStep {
  title: string
  description: string
  /** The step's number in Bengali digits. */
  number: string
  buttonText: string
  action: Action
  isDone: boolean
  /** True while an earlier step isn't done. The step is then shown in grey, and its button does nothing. */
  isLocked: boolean
}

const products = 'ব্যবসায় অধিক আয়ের জন্য আপনার অনলাইন স্টোরে পণ্য পাবলিশ করুন।'

const texts = {
  publish: {
    title: 'অনলাইন স্টোর তৈরি করুন',
    description: 'অভিনন্দন আপনি সফল ভাবে আপনার অনলাইন স্টোর তৈরি করেছেন!',
    number: '১',
    buttonText: 'স্টোর পাবলিশ করুন',
  },
  add: { title: 'পণ্য যোগ করুন', description: products, number: '২', buttonText: 'পণ্য যোগ করুন' },
  publishProducts: {
    title: 'পণ্য পাবলিশ করুন',
    description: products,
    number: '২',
    buttonText: 'পণ্য পাবলিশ করুন',
  },
  share: {
    title: 'সোশ্যাল মিডিয়াতে শেয়ার করুন',
    description: 'সোশ্যাল মিডিয়াতে অনলাইন স্টোর শেয়ার করে নতুন কাস্টমারের কাছে পৌঁছে যান খুব সহজেই!',
    number: '৩',
    buttonText: 'শেয়ার করুন',
  },
}

/**
 * Returns the steps of the checklist. Undefined if the shop has products, but the settings don't say how many
 * of them are published.
 */
export function checklistSteps(settings: StoreSettings, isShared: boolean): ChecklistStep[] | undefined {
  const { isInventoryEmpty, publishedProducts } = settings
  const hasProducts = isInventoryEmpty === 0
  if (hasProducts && publishedProducts === undefined) return undefined
  const isPublished = settings.isWebstorePublished === 1
  const showsProducts = hasProducts && publishedProducts! > 0
  return [
    step('publish', isPublished, false),
    step(hasProducts && !showsProducts ? 'publishProducts' : 'add', showsProducts, !isPublished),
    step('share', isLive(settings) && isShared, !isPublished || !showsProducts),
  ]
}

/** Returns true if the store is published and the shop has products. */
export const isLive = ({ isWebstorePublished, isInventoryEmpty }: StoreSettings) =>
  isWebstorePublished === 1 && isInventoryEmpty === 0

const step = (action: Action, isDone: boolean, isLocked: boolean): ChecklistStep => ({
  ...texts[action],
  action,
  isDone,
  isLocked,
})
