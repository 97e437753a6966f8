import { useEffect } from 'preact/hooks'
import { Page } from '../../../../app/page'
import type { ScreenArguments } from '../../../../app/screens'
import { usePageState } from '../../../../app/use_page_state'
import { plainText } from '../../../../common/formats/plain_text'
import { PageButton } from '../../../../common/ui/buttons/page_button'
import { TextField } from '../../../../common/ui/form/text_field'
import { LoadedView } from '../../../../common/ui/loaded_view'
import { BarSaveButton } from '../selling/bar_save_button'
import { PickRow } from '../selling/pick_row'
import { MoreInformationView } from './more_information_view'
import { ProductFormState } from './product_form_state'
import './product_form_view.css'
import { ProductImageView } from './product_image_view'
import { SellingSections } from './selling_sections'

export function AddProductView({ source }: ScreenArguments<'AddProductView'>) {
  const state = usePageState('AddProductView', page => new ProductFormState(page, source))
  return <ProductForm state={state} />
}

export function EditProductView({ productId }: ScreenArguments<'EditProductView'>) {
  const state = usePageState(
    'EditProductView',
    page => new ProductFormState(page, 'product_details', productId),
  )
  return <ProductForm state={state} />
}

function ProductForm({ state }: { state: ProductFormState }) {
  useEffect(state.start, [state])
  const { stored, isFilled, canSave, save } = state
  const fields = <Fields state={state} />
  return (
    <Page
      title="পণ্য যোগ করুন"
      actions={isFilled && <BarSaveButton isEnabled={canSave} onClick={save} />}
      footer={isFilled && <PageButton label="সেভ করুন" enabled={canSave} onClick={save} />}
    >
      {stored ? <LoadedView of={stored}>{() => fields}</LoadedView> : fields}
    </Page>
  )
}

function Fields({ state }: { state: ProductFormState }) {
  return (
    <div class="product-form">
      <ProductImageView pictures={state.pictures} />
      <TextField
        form={state.form}
        text={state.name}
        label="পণ্যের নাম *"
        hint="পণ্যের নাম লিখুন"
        isMandatory
        errorText="পণ্যের নাম দেয়া বাকি আছে।"
      />
      <ShelfRows state={state} />
      <SellingSections state={state} />
      <PickRow
        label="পণ্যের বর্ণনা"
        chosen={shortText(state.description.value)}
        onClick={state.editDescription}
      />
      <MoreInformationView state={state} />
    </div>
  )
}

function ShelfRows({ state: { categoryAndUnit, form, isMarked } }: { state: ProductFormState }) {
  const { selectedUnit, selectedCategory, selectedSubCategory } = categoryAndUnit
  return (
    <>
      <PickRow
        label="পণ্যের একক *"
        chosen={selectedUnit.value?.nameEn ?? 'Unit'}
        onClick={categoryAndUnit.chooseUnit}
      />
      <PickRow
        label="ক্যাটাগরি *"
        chosen={selectedCategory.value?.name ?? 'Uncategorized'}
        form={form}
        isMissing={() => isMarked('category')}
        onClick={categoryAndUnit.chooseCategory}
      />
      <PickRow
        label="সাব ক্যাটাগরি"
        chosen={selectedSubCategory.value?.name ?? 'Uncategorized'}
        onClick={categoryAndUnit.chooseSubCategory}
      />
    </>
  )
}

const letters = new Intl.Segmenter('bn')

/** Returns the first 15 letters of a description. An empty description gives an empty text. */
function shortText(html: string | undefined): string | undefined {
  if (html === undefined) return undefined
  const beginning = plainText(html).slice(0, 200)
  const first = [...letters.segment(beginning)].slice(0, 15)
  return first.map(({ segment }) => segment).join('')
}
