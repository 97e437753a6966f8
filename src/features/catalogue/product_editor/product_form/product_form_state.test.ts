import { beforeEach, expect, it, vi } from 'vitest'
import '../../../../../tests/played_phone'
import { type Handle, pageStack } from '../../../../app/page_stack'
import type { ScreenArguments, ScreenPage } from '../../../../app/screens'
import { ApiFailure, OwnerSignedOut } from '../../../../common/api/api_failure'
import { JsonFields } from '../../../../common/api/json_fields'
import { eventBus } from '../../../../common/events/event_bus'
import { ProductChangeEvent } from '../../../../common/events/reload_events'
import { toasts } from '../../../../common/ui/toasts/toasts'
import { readProductDetail } from '../../data/product_detail'
import { productFormData } from '../../data/product_form_data'
import { ProductRepository } from '../../data/product_repository'
import { CombinationState } from '../combinations/combination_state'
import { ProductFormState } from './product_form_state'

const page = () => pageStack.push<boolean>(() => null) as Handle<boolean>
const update = vi.spyOn(ProductRepository.prototype, 'changeProduct')
const details = vi.spyOn(ProductRepository.prototype, 'getProductDetails')

beforeEach(() => {
  update.mockReset().mockResolvedValue()
})

const accounting_info = {
  from_account: 'cash',
  supplier_id: null,
  amount_cleared: null,
  transaction_type: 'paid',
}
const channel = {
  sku_channel_id: 31,
  channel_id: 1,
  original_price: 100,
  discounted_price: 90,
  discount: 10,
  is_discount_percentage: 1,
  wholesale_price: null,
  discount_details: 'null',
  discount_end_date: null,
}
const stored = (sku: object, details: object = {}) =>
  readProductDetail(
    new JsonFields({
      id: 42,
      name: 'চা',
      category_id: 7,
      vat_percentage: 0,
      is_published: false,
      variations: [{ channel_data: [channel], batches: [], weight: null, ...sku }],
      ...details,
    }),
  )

const value = { option_id: 1, option_name: 'রং', option_value_id: 11, option_value_name: 'লাল' }

async function edit(product: ReturnType<typeof stored>) {
  details.mockResolvedValue(product)
  const form = new ProductFormState(page(), 'product_details', '42')
  await form.stored!.load()
  return form
}

async function save(form: ProductFormState) {
  void form.save()
  await vi.waitFor(() => expect(update).toHaveBeenCalled())
  const [sent, id] = update.mock.lastCall!
  expect(id).toBe(42)
  const { product_details, ...fields } = Object.fromEntries(productFormData(sent))
  return { fields, sku: JSON.parse(String(product_details))[0] }
}

it('sends an unchanged product as it was stored, without the fields that it lacks', async () => {
  const batch = { id: 5, serial_no: 2, stock: 3, cost: 60, accounting_info }
  const plain = await save(
    await edit(stored({ batches: [batch], weight_unit: 'gm' }, { description: '<p onclick="x">চা</p>' })),
  )
  expect(plain.fields).toEqual({
    name: 'চা',
    category_id: '7',
    description: '<p onclick="x">চা</p>',
    vat_percentage: '0',
    deleted_images: '[]',
  })
  const prices = {
    channel_id: '1',
    sku_channel_id: 31,
    price: 100,
    wholesale_price: null,
    discount: 10,
    is_percentage: 1,
    discount_details: null,
    discount_end_date: null,
  }
  const sentBatch = {
    id: 5,
    serial_no: 2,
    stock: 3,
    cost: 60,
    accounting_info: { ...accounting_info, amount_cleared: 0 },
  }
  expect(plain.sku).toMatchObject({ channel_data: [prices], batches: [sentBatch], weight_unit: 'gm' })

  const { sku } = await save(await edit(stored({ combination: [value], batches: [batch] })))
  expect(sku).toMatchObject({
    combination: [value],
    channel_data: [prices],
    batches: [sentBatch],
    weight: 0,
    weight_unit: 'kg',
  })
})

it.each([
  ['নীল', ['নীল'], null, null],
  ['লাল', ['নীল', 'লাল'], 11, 5],
])('sends the ids of a combination only with its stored value: %s', async (_, visits, valueId, batchId) => {
  const batches = [{ id: 5, serial_no: 1, stock: 3, cost: 60, accounting_info }]
  const form = await edit(stored({ combination: [value], batches }))
  const { combinations, change } = form.combinationList
  for (const name of visits) {
    const changing = change(combinations.value[0]!)
    const opened = pageStack.top.value!
    const { given } = (opened.children as { props: { given: ScreenArguments<'VariantView'> } }).props
    const state = new CombinationState(opened as ScreenPage<'VariantView'>, given)
    state.values.type(0, name)
    state.save()
    await changing
  }
  const { combination, batches: sent } = (await save(form)).sku
  expect([combination[0].option_value_id, sent[0].id]).toEqual([valueId, batchId])
})

it.each([
  ['the back-end refuses it', {}, new ApiFailure('no'), ['An Error Has Occurred!']],
  ['another owner has signed in', {}, new OwnerSignedOut(), []],
  [
    'a stored combination has no price',
    { combination: [value], channel_data: [] },
    undefined,
    ['বিক্রয় মূল্য লিখুন'],
  ],
])('shows the right message if a product is not saved: %s', async (_, sku, failure, told) => {
  if (failure) update.mockRejectedValue(failure)
  toasts.toasts.value = []
  await (await edit(stored(sku))).save()
  expect(update).toHaveBeenCalledTimes(failure ? 1 : 0)
  expect(toasts.toasts.value.map(({ message }) => message)).toEqual(told)
})

type Fill = (form: ProductFormState) => void
const named: Fill = form => {
  form.name.value = 'চা'
  form.categoryAndUnit.selectedCategory.value = { id: 7 }
}
const plain: Fill = form => {
  named(form)
  form.sellingPrice.value = '10'
}
const withOptions: Fill = form => {
  named(form)
  form.hasOptions.value = true
  form.combinationList.combinations.value = [{}]
}
const counted: Fill = form => {
  form.stock.isCounting.value = true
}

it.each<[string, boolean, Fill[]]>([
  ['a price', true, [plain]],
  ['no price', false, [named]],
  ['no weight', false, [plain, form => (form.weight.weight.value = '')]],
  ['counted stock without a batch', false, [plain, counted]],
  ['publishing without stock', false, [plain, form => (form.isPublished.value = true)]],
  ['options without a combination', false, [named, form => (form.hasOptions.value = true)]],
  ['a combination, though the hidden stock switch is on', true, [withOptions, counted]],
])('says whether a new product with %s can be saved: %s', (_, canSave, fills) => {
  const form = new ProductFormState(page(), 'home_page')
  for (const fill of fills) fill(form)
  expect(form.canSave).toBe(canSave)
})

it('marks the publishing switch if the stock of a published product was never counted', async () => {
  const form = await edit(stored({}, { is_published: true }))
  expect(form.isMarked('publishing')).toBe(false)
  await form.save()
  expect(form.isMarked('publishing')).toBe(true)
  form.isPublished.value = false
  expect(form.canSave).toBe(true)
})

const press = async (answer: boolean | undefined) => {
  pageStack.top.value!.close(answer)
  await new Promise(resolve => setTimeout(resolve))
}

it.each([
  [false, 'AddStockView'],
  [true, 'VariationView'],
])('opens the page for the stock that publishing needs: with options %s', async (hasOptions, screen) => {
  const form = new ProductFormState(page(), 'home_page')
  form.hasOptions.value = hasOptions
  void form.togglePublish()
  await press(true)
  expect(pageStack.top.value!.name).toBe(screen)
})

it('unpublishes a stored product when its stock is cancelled', async () => {
  const batches = [{ id: 5, serial_no: 1, stock: 3, cost: 60, accounting_info }]
  const form = await edit(stored({ batches }, { is_published: true }))
  void form.stock.toggle()
  await press(true)
  expect([form.isPublished.value, form.stock.batches.value]).toEqual([false, [{ transactionType: 'paid' }]])
  expect(form.canSave).toBe(true)

  // Opens the stock form and leaves it without a batch.
  void form.togglePublish()
  await press(true)
  await press(undefined)
  expect([form.isPublished.value, form.canSave]).toEqual([true, false])
})

it('reloads all lists of products when the form of a new product is left', async () => {
  const hear = vi.fn()
  eventBus.on(ProductChangeEvent, hear)
  const opened = page()
  new ProductFormState(opened, 'home_page')
  opened.close(true)
  await vi.waitFor(() => expect(hear).toHaveBeenCalledOnce())
})
