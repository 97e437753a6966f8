import { readNumber } from '../../../../common/formats/amounts'
import type { EnteredCombination, EnteredOptionValue, EnteredProduct } from '../../data/entered_product'
import type { ProductDetail } from '../../data/product_detail'
import type { ProductFormState } from './product_form_state'

/** Returns all entered values, even those that options hide. `product` is the stored product being edited. */
export function readForm(form: ProductFormState, product: ProductDetail | undefined): EnteredProduct {
  const { selectedCategory, selectedSubCategory, selectedUnit } = form.categoryAndUnit
  const { thumbFile, gallery, deletedImageIds } = form.pictures
  return {
    name: form.name.value,
    categoryName: selectedCategory.value?.name,
    categoryId: selectedCategory.value?.id,
    subCategoryId: selectedSubCategory.value?.id,
    unitId: selectedUnit.value?.id,
    description: form.description.value,
    ...form.more.given(),
    thumbnail: thumbFile.value,
    images: gallery.value.flatMap(({ file }) => file ?? []),
    deletedImages: product && deletedImageIds,
    publishOnline: form.isPublished.value,
    combinations: form.combinationList.combinations.value.map(withoutOutdatedIds),
    price: readNumber(form.sellingPrice.value) ?? 0,
    wholesalePrice: readNumber(form.wholesalePrice.value),
    discount: form.discount.discountData.value,
    batches: form.stock.batches.value,
    weight: form.weight.weight.value,
    weightUnit: form.weight.weightUnit.value,
    channelData: product?.variations?.[0]?.channelData,
  }
}

/**
 * Removes the ids of a combination whose values were changed, since the back-end treats it as a new one. The
 * form itself keeps the ids: the owner may change the values back.
 */
function withoutOutdatedIds(combination: EnteredCombination): EnteredCombination {
  const { values = [], storedValues = [], batches = [] } = combination
  const isStored = ({ optionValueName }: EnteredOptionValue, index: number) =>
    optionValueName === storedValues[index]?.optionValueName
  if (values.every(isStored)) return combination
  return {
    ...combination,
    values: values.map((value, index) =>
      isStored(value, index) ? value : { ...value, optionValueId: undefined },
    ),
    batches: batches.map(batch => ({ ...batch, id: undefined })),
  }
}
