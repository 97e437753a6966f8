import { beforeEach, expect, it, vi } from 'vitest'
import type { PreparedAnswer } from '../../../../../sandbox/backend/prepared_answers'
import { hangNextChange } from '../../../../../tests/hanging_line'
import { playBackend } from '../../../../../tests/played_backend'
import { phone } from '../../../../../tests/played_phone'
import { told } from '../../../../../tests/told'
import { pageStack } from '../../../../app/page_stack'
import type { ScreenArguments } from '../../../../app/screens'
import { AppConfig } from '../../../../common/api/configurations/app_config'
import { FlavorConfiguration } from '../../../../common/api/configurations/flavor_configuration'
import { toJsonText } from '../../../../common/api/json_text'
import { knownFailures } from '../../../../common/api/known_failures'
import { StoredToken } from '../../../../common/api/stored_token'
import { StoredTokenClient } from '../../../../common/api/stored_token_client'
import { DialogEnum } from '../../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../../common/ui/dialogs/dialog_helper'
import { toasts } from '../../../../common/ui/toasts/toasts'
import { CatalogueListRepository } from '../../data/catalogue_list_repository'
import type { EnteredBatch } from '../../data/entered_batch'
import type { ProductDetail, Sku } from '../../data/product_detail'
import { ProductRepository } from '../../data/product_repository'
import { ProductDetailsState } from './product_details_state'

const publishProduct = vi.spyOn(ProductRepository.prototype, 'publishProduct')

const open = (stocks: (string | undefined)[] = []) => {
  const page = pageStack.push(() => null)
  const state = new ProductDetailsState(page, '42')
  state.product.value.value = { stock: '0', variations: stocks.map(stock => ({ stock })) } as ProductDetail
  return { page, state }
}

beforeEach(() => {
  FlavorConfiguration.config = AppConfig.fromData('dev')
  phone.isConnected = true
  publishProduct.mockReset()
})

it('sends "null" in the event for a product whose stock is not counted', async () => {
  const { state } = open()
  vi.spyOn(ProductRepository.prototype, 'getProductDetails').mockResolvedValueOnce({} as ProductDetail)
  await state.product.load()
  const told = ['go_to_clevertap_event', expect.stringContaining('"total_stock":"null"')]
  await vi.waitFor(() => expect(phone.messages).toContainEqual(told))
})

it('publishes a product only if the stock of each variation is counted, and once at a time', async () => {
  publishProduct.mockReturnValue(new Promise(() => {}))
  for (const stocks of [[undefined], ['5', '-'], ['-3']]) {
    const { state } = open(stocks)
    void state.publish()
    expect(pageStack.top.value!.dialog.label).toBe(DialogEnum.stockRequiredForPublish.title)
    pageStack.top.value!.close()
  }
  expect(publishProduct).not.toHaveBeenCalled()
  const { state } = open(['5', '0'])
  void state.publish()
  void state.publish()
  await vi.waitFor(() => expect(publishProduct).toHaveBeenCalled())
  pageStack.back()
  void state.publish()
  await new Promise(resolve => setTimeout(resolve))
  expect(publishProduct).toHaveBeenCalledTimes(1)
})

it('opens no dialog when the reply arrives after the page was left', async () => {
  publishProduct.mockResolvedValue()
  const { page, state } = open(['5'])
  const published = state.publish()
  page.close()
  await published
  expect(pageStack.top.value?.dialog.label).not.toBe(DialogEnum.productUpdated.message)
})

it('shows the store as published when only the reply got lost', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = playBackend()
  const { state } = open()
  await vi.waitFor(() => expect(state.isStorePublished.value).toBe(false))
  await backend.answer({ method: 'POST', path: 'pos/v1/webstore-settings', isLost: true })
  await state.publishStore()
  expect(state.isStorePublished.value).toBe(true)
})

it.each<[string, Omit<PreparedAnswer, 'path'>, isOpen: boolean, message: string]>([
  ['got no reply', { isLost: true }, false, 'পণ্য সফলভাবে ডিলিট হয়েছে'],
  ['succeeded with a 500', { isLost: true, status: 500 }, false, 'পণ্য সফলভাবে ডিলিট হয়েছে'],
  ['failed with a 500', { status: 500 }, true, 'An Error Has Occurred!'],
  ['never arrived', { status: 0 }, false, 'An Error Has Occurred!'],
])('says whether the product was deleted if the request %s', async (_, answer, isOpen, message) => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = playBackend()
  const [{ id } = {}] = (await new CatalogueListRepository().getProducts()).products!
  const page = pageStack.push(() => null)
  const state = new ProductDetailsState(page, String(id))
  await backend.answer({ ...answer, method: 'DELETE', path: '*' })
  void state.menu.value[0]!.open?.()
  pageStack.top.value!.close(true)
  await vi.waitFor(() => expect(told()).toEqual([message]))
  expect(page.isOpen).toBe(isOpen)
})

it('sends the payment of a batch as text inside the JSON', async () => {
  vi.spyOn(StoredToken, 'ensureValid').mockResolvedValue(true)
  const post = vi.spyOn(StoredTokenClient, 'post').mockResolvedValue({ message: 'ok' })
  const told = vi.spyOn(DialogHelper, 'ask').mockResolvedValue(undefined)
  const { state } = open()
  const addBatch = async (batch: EnteredBatch) => {
    const added = state.addStock({ skuId: 11 } as Sku)
    pageStack.top.value!.close(batch)
    await added
  }
  await addBatch({ amount: 5, buyingPrice: 0, transactionType: 'paid' })
  await addBatch({
    amount: 2.5,
    buyingPrice: 30,
    supplierID: '7',
    selectedAccount: { key: 'bank' },
    transactionType: 'due',
    amountCleared: 20,
  })
  expect(post.mock.calls.map(([, body]) => toJsonText(body as object as never))).toEqual([
    String.raw`{"sku_id":"11","stock":5.0,"cost":0.0,"accounting_info":"{\"supplier_id\":null,\"transaction_type\":\"paid\"}"}`,
    String.raw`{"sku_id":"11","stock":2.5,"cost":30.0,"accounting_info":"{\"from_account\":\"bank\",\"supplier_id\":\"7\",\"transaction_type\":\"due\",\"amount_cleared\":20.0}"}`,
  ])

  phone.isConnected = false
  await addBatch({ amount: 5 })
  expect(post).toHaveBeenCalledTimes(2)
  expect(toasts.toasts.value.at(-1)).toMatchObject({ kind: 'warning', message: 'no internet' })
  for (const mocked of [post, told]) mocked.mockRestore()
})

/** Opens the details of a product, to add batches of stock. */
async function openStock() {
  const ask = vi.spyOn(DialogHelper, 'ask').mockReset().mockResolvedValue(undefined)
  const backend = playBackend()
  const [{ id } = {}] = (await new CatalogueListRepository().getProducts()).products!
  const state = new ProductDetailsState(
    pageStack.push(() => null),
    String(id),
  )
  await state.product.load()
  const skuNow = () => state.product.value.value!.variations![0]!
  const { length: known } = skuNow().batches!
  const enter = () => {
    const adding = state.addStock(skuNow())
    const form = pageStack.top.value!
    return {
      adding,
      form,
      given: (form.children as { props: { given: ScreenArguments<'AddStockView'> } }).props.given,
    }
  }
  const add = (amount: number) => {
    const { adding, form } = enter()
    form.close({ amount, buyingPrice: 25, transactionType: 'paid' })
    return adding
  }
  return { ask, backend, id: String(id), state, known, skuNow, enter, add }
}

it.each([
  ['arrived', { isLost: true }, [[DialogEnum.productUpdated, { hideCancel: true }]], 1, undefined],
  ['never arrived', { status: 0 }, [], 0, 4],
])('reloads the product if adding a batch got no reply: it %s', async (_, fate, told, bought, typed) => {
  const { ask, backend, id, state, known, skuNow, enter, add } = await openStock()
  await backend.answer({ path: 'pos/v1/products/*/add-stock', ...fate })
  await add(4)
  expect(ask.mock.calls).toEqual(told)
  const { variations } = await new ProductRepository().getProductDetails(id)
  expect([variations![0]!.batches!.length, skuNow().batches!.length]).toEqual([
    known + bought,
    known + bought,
  ])
  const partlySold = structuredClone(state.product.value.value!)
  partlySold.variations![0]!.batches!.at(-1)!.stock = '1'
  state.product.value.value = partlySold
  expect(enter().given.stockData?.amount).toBe(typed)
})

const waitForNotice = () => vi.waitFor(() => expect(pageStack.top.value!.dialog.label).toContain('এক মিনিট'))

it('adds a batch once if its first request arrives after the owner has sent it again', async () => {
  const { add, known, skuNow } = await openStock()
  const arrive = hangNextChange(108)
  await add(4)
  const adding = add(4)
  await waitForNotice()
  await arrive()
  await adding
  expect(skuNow().batches).toHaveLength(known + 1)
})

it('tells the owner that a batch was added if its request arrives after the message to try again', async () => {
  const { add, state } = await openStock()
  const arrive = hangNextChange(25)
  await add(4)
  await arrive()
  await state.product.load()
  expect(told()).toEqual([knownFailures.unknownAttempt, DialogEnum.productUpdated.message])
})

it('shows a late batch before it adds the corrected one, even if the owner has left the search', async () => {
  const { add, known, skuNow } = await openStock()
  const arrive = hangNextChange(60)
  await add(4)
  const adding = add(5)
  await waitForNotice()
  pageStack.back()
  await adding
  await arrive()
  await add(5)
  expect(skuNow().batches).toHaveLength(known + 1)
  await add(5)
  expect(skuNow().batches).toHaveLength(known + 2)
})
