import { type EnteredBatch, isSameBatch } from '../../data/entered_batch'
import type { EnteredCombination, EnteredProduct } from '../../data/entered_product'
import type { Batch, ProductDetail, Sku } from '../../data/product_detail'

/**
 * Prepares a product for another attempt after replies got lost: adds the ids that the back-end has given to
 * its parts. Without them, batches would be bought twice and pictures added twice. `sent` contains the
 * earlier attempts, `left` is the product at the back-end now, and `opened` the product when the form was
 * opened.
 */
export function withStoredIds(
  product: EnteredProduct,
  sent: readonly EnteredProduct[],
  left: ProductDetail,
  opened: ProductDetail | undefined,
): EnteredProduct {
  const [sku] = left.variations ?? []
  const known = new Set(opened?.imageGallery?.map(({ id }) => id))
  const arrived = (left.imageGallery ?? []).flatMap(({ id }) => (id === undefined || known.has(id) ? [] : id))
  const mostSent = Math.max(0, ...sent.map(({ images = [] }) => images.length))
  return {
    ...product,
    channelData: sku?.channelData,
    batches: withBatchIds(product.batches, sent, sku?.batches),
    combinations: product.combinations?.map(combination => {
      const sentBefore = sent.flatMap(({ combinations = [] }) =>
        combinations.filter(other => isSameChoice(combination, other.values)),
      )
      const stored = left.variations?.find(other => isSameChoice(combination, other.combination))
      return stored ? withSkuIds(combination, sentBefore, stored) : combination
    }),
    // Pictures from earlier attempts are deleted, since all pictures are sent again.
    deletedImages: [
      ...(product.deletedImages ?? []),
      ...arrived.slice(Math.max(0, arrived.length - mostSent)),
    ],
  }
}

function withSkuIds(
  combination: EnteredCombination,
  sent: readonly EnteredCombination[],
  { combination: values, channelData: channels = [], batches }: Sku,
): EnteredCombination {
  const [prices] = combination.channelData ?? []
  return {
    ...combination,
    values: combination.values?.map((value, index) => ({ ...value, ...values?.[index] })),
    channelData: channels.map(({ skuChannelId }) => ({ ...prices, skuChannelId })),
    batches: withBatchIds(combination.batches, sent, batches),
  }
}

/**
 * Adds the ids of batches that earlier attempts have stored. A stored batch is recognised by the amount and
 * cost that were sent at the same position. A batch without an amount gets no id: it only says that the stock
 * isn't counted.
 */
function withBatchIds(
  batches: readonly EnteredBatch[] = [],
  sent: readonly Pick<EnteredProduct, 'batches'>[],
  stored: readonly Batch[] = [],
): EnteredBatch[] {
  const known = new Set(batches.map(({ id }) => id))
  const left = stored.filter(({ id }) => !known.has(id))
  return batches.map((batch, place) => {
    if (batch.id !== undefined || batch.amount === undefined) return batch
    const tries = [batch, ...sent.flatMap(({ batches: before = [] }) => before[place] ?? [])]
    const found = left.findIndex(other => tries.some(tried => isSameBatch(other, tried)))
    return found < 0 ? batch : { ...batch, id: left.splice(found, 1)[0]!.id }
  })
}

function isSameChoice({ values = [] }: EnteredCombination, others: EnteredCombination['values'] = []) {
  return (
    values.length === others.length &&
    values.every(
      ({ optionName, optionValueName }, index) =>
        optionName === others[index]!.optionName && optionValueName === others[index]!.optionValueName,
    )
  )
}
