import { type EnteredBatch, isSameBatch } from '../../data/entered_batch'
import type { EnteredCombination, EnteredProduct } from '../../data/entered_product'
import type { Batch, ProductDetail, Sku } from '../../data/product_detail'

/**
 * A product that is saved once more because answers got lost, with the ids of what is at the back-end by now. So nothing
 * is bought or added twice, and what was corrected since counts. `sent` is every try that may have left it, `opened` the
 * product as the form found it.
 */
export function withLeftIds(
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
    // They are sent once more, and take the place of these.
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
 * A batch that the form doesn't know is one that was sent in its place, when amount and cost are the same. One without an
 * amount is none: it says that the stock isn't counted.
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
