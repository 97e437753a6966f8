import 'fake-indexeddb/auto'
import { beforeEach, expect, it, vi } from 'vitest'
import { hangNextChange } from '../../tests/hanging_line'
import { playBackend } from '../../tests/played_backend'
import '../../tests/played_phone'
import { told } from '../../tests/told'
import { pageStack } from '../app/page_stack'
import { knownFailures } from '../common/api/known_failures'
import { Owner } from '../common/host/owner'
import { DialogHelper } from '../common/ui/dialogs/dialog_helper'
import { expense } from './accounting/entry_form/income_expense_kinds'
import { IncomeExpenseState } from './accounting/entry_form/income_expense_state'
import { CategoryAddState } from './catalogue/categories/category_add/category_add_state'
import { SubCategoryAddState } from './catalogue/categories/category_add/sub_category_add_state'
import { CollectionFormState } from './catalogue/collections/collection_form/collection_form_state'
import { cachedCategories } from './catalogue/data/cached_catalogue'
import { CollectionRepository } from './catalogue/data/collection_repository'
import { ProductFormState } from './catalogue/product_editor/product_form/product_form_state'
import { Cart } from './counter/cart/cart'
import { sendOfflineSales } from './counter/offline_sales/send_offline_sales'
import { WaitingSales } from './counter/offline_sales/waiting_sales'
import { OrderRepository } from './counter/orders/order_repository'
import { OrderPlacement } from './counter/payment/order_placement'
import { RegistrationPreviewState } from './delivery/registration/registration_preview_state'
import { RegistrationState } from './delivery/registration/registration_state'
import { BannerFormState } from './online_store/banners/banner_form_state'
import { StoreRepository } from './online_store/data/store_repository'
import { OrderDetailsState } from './sales_book/order_details/order_details_state'

/** A change that the back-end would make twice if the request were sent twice. */
interface Change {
  /** The method of the request whose first reply gets lost. */
  method: 'POST' | 'PUT'
  path: string
  /** Opens and fills in the form. Returns the function that each tap on its button calls. */
  open: () => Promise<() => Promise<unknown>>
  /** Returns how many records of this kind the back-end has. */
  count: () => Promise<number>
}

const orders = async () => (await new OrderRepository().getList('1')).length

const changes: Record<string, Change> = {
  'a sale at the counter': {
    method: 'POST',
    path: 'pos/v1/orders',
    open: async () => {
      // While the store is published, a sale without a reply isn't kept on the phone to be sent later.
      await new StoreRepository().editSettings({ isWebstorePublished: 1 })
      const cart = sell()
      const placement = new OrderPlacement(
        pageStack.push(() => null),
        cart,
      )
      return () => placement.placePosOrder({ amount: 10, method: 'cod' })
    },
    count: orders,
  },
  'a waiting sale': {
    method: 'POST',
    path: 'pos/v1/orders',
    open: async () => {
      const { sale } = sell()
      await new WaitingSales().add(Object.assign(sale, { paidAmount: 10, paymentMethod: 'cod' }))
      return () => sendOfflineSales(() => undefined)
    },
    count: orders,
  },
  'a banner of the online store': {
    method: 'POST',
    path: 'pos/v1/webstore/store-banner',
    open: async () => {
      const known = await new StoreRepository().getBanners()
      const banner = { isPublished: 0, picked: { id: 1 } }
      return new BannerFormState(
        pageStack.push(() => null),
        banner,
        known,
      ).save
    },
    count: async () => (await new StoreRepository().getBanners()).length,
  },
  'a category': {
    method: 'POST',
    path: 'pos/v1/categories',
    open: async () => {
      const { groupForm, subCategories, save } = new CategoryAddState(pageStack.push(() => null))
      groupForm.name.value = 'জুতা'
      subCategories.value = [{ name: 'স্যান্ডেল' }]
      return save
    },
    count: async () => (await categories()).length,
  },
  'a sub-category': {
    method: 'POST',
    path: 'pos/v1/categories/sub-category',
    open: async () => {
      const parent = String((await categories())[0]!.id)
      const { groupForm, save } = new SubCategoryAddState(
        pageStack.push(() => null),
        parent,
      )
      groupForm.name.value = 'স্যান্ডেল'
      return save
    },
    count: async () => (await categories()).flatMap(({ subCategories = [] }) => subCategories).length,
  },
  'a collection': {
    method: 'POST',
    path: 'pos/v1/collections',
    open: async () => {
      const { groupForm, save } = new CollectionFormState(pageStack.push(() => null))
      // Keyboards add a space after each word.
      groupForm.name.value = `ঈদ ${Math.random()} `
      return save
    },
    count: async () => (await new CollectionRepository().getCollections()).length,
  },
}

async function categories() {
  await cachedCategories.fetch()
  return (await cachedCategories.read())!.records
}

function sell() {
  const cart = new Cart()
  cart.clear()
  cart.sellEntry({ price: 10, vatPercentage: 0 })
  cart.recount()
  return cart
}

let backend: ReturnType<typeof playBackend>

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue()
  vi.spyOn(DialogHelper, 'ask').mockResolvedValue(undefined)
  backend = playBackend()
})

it.each(Object.entries(changes))('saves %s only once if replies get lost', async (_, change) => {
  const { method, path, open, count } = change
  for (const fate of [{ isLost: true }, { isLost: true, status: 500 }, { status: 0 }]) {
    const before = await count()
    const tap = await open()
    await backend.answer({ method, path, ...fate })
    await tap().catch(() => undefined)
    expect(await count()).toBe(before + (fate.isLost ? 1 : 0))
    await tap()
    expect(await count()).toBe(before + 1)
  }
})

it('adds a sub-category only once if the replies to its category and to itself get lost', async () => {
  const page = pageStack.push<boolean>(() => null)
  const { groupForm, subCategories, save } = new CategoryAddState(page)
  groupForm.name.value = 'জুতা'
  await backend.answer({ method: 'POST', path: 'pos/v1/categories', isLost: true })
  await save()
  subCategories.value = [{ name: 'স্যান্ডেল' }]
  await backend.answer({ method: 'POST', path: 'pos/v1/categories/sub-category', isLost: true })
  await save()
  expect(page.isOpen).toBe(true)
  await save()
  const added = (await categories()).find(({ name }) => name === 'জুতা')
  expect(added?.subCategories?.map(({ name }) => name)).toEqual(['স্যান্ডেল'])
})

it.each<[string, () => Promise<() => Promise<unknown>>]>([
  [
    'an expense',
    async () => {
      const state = new IncomeExpenseState(
        pageStack.push(() => null),
        expense,
      )
      state.form.amount.value = '500'
      state.head.value = ['van', 'ভ্যান ভাড়া']
      return state.submit
    },
  ],
  [
    'a new product',
    async () => {
      const state = new ProductFormState(
        pageStack.push(() => null),
        'product_list',
      )
      state.name.value = 'চা'
      state.sellingPrice.value = '10'
      state.categoryAndUnit.selectedCategory.value = (await categories())[0]
      return state.save
    },
  ],
  [
    'the customer of an order',
    async () => {
      const given = { orderId: '1', pageName: 'home_page' }
      const state = new OrderDetailsState(
        pageStack.push(() => null),
        given,
      )
      await state.order.load()
      return () => state.setCustomer(undefined)
    },
  ],
  [
    'a registration with the courier',
    async () => {
      const { register } = new RegistrationState(pageStack.push(() => null))
      return new RegistrationPreviewState(
        pageStack.push(() => null),
        register,
      ).register
    },
  ],
])('does not say that %s has failed if the request hung', async (_, open) => {
  pageStack.remove(pageStack.entries.value)
  const tap = await open()
  const ask = vi.mocked(DialogHelper.ask).mockClear()
  hangNextChange(25)
  await tap()
  const dialogs = pageStack.entries.value.flatMap(({ dialog }) => dialog.label ?? [])
  expect([...told(), ...dialogs]).toEqual([knownFailures.unknownAttempt])
  expect(ask).not.toHaveBeenCalled()
})

it('does not mistake the order of an equal sale for a lost one, even after a restart', async () => {
  const before = await orders()
  const { sale } = sell()
  await new WaitingSales().add(Object.assign(sale, { paidAmount: 10, paymentMethod: 'cod' }))
  await backend.answer({ method: 'POST', path: 'pos/v1/orders', status: 0 })
  await expect(sendOfflineSales(() => undefined)).rejects.toThrow()

  const page = pageStack.push(() => null)
  await new OrderPlacement(page, sell()).placePosOrder({ amount: 10, method: 'cod' })
  const { id } = Owner.current
  Owner.signOut()
  Owner.current.id = id
  await sendOfflineSales(() => undefined)
  expect(await orders()).toBe(before + 2)
})
