import { useEffect, useRef } from 'preact/hooks'
import { Page } from '../../../../app/page'
import type { ScreenArguments } from '../../../../app/screens'
import { usePageState } from '../../../../app/use_page_state'
import { plainText } from '../../../../common/formats/plain_text'
import { BottomSaveButton } from '../../../../common/ui/buttons/bottom_save_button'
import { TextField } from '../../../../common/ui/form/text_field'
import { LoadingView } from '../../../../common/ui/page_states/loading_view'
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

export function EditProductView({ product }: ScreenArguments<'EditProductView'>) {
  const state = usePageState(
    'EditProductView',
    page => new ProductFormState(page, 'product_details', product),
  )
  return <ProductForm state={state} />
}

function ProductForm({ state }: { state: ProductFormState }) {
  useEffect(state.start, [state])
  const form = useRef<HTMLDivElement>(null)
  const isSaving = state.isSaving.value
  const save = () => {
    if (!state.isSaveEnable.value) requestAnimationFrame(() => showFirstMissing(form.current))
    void state.save()
  }
  return (
    <Page
      title="পণ্য যোগ করুন"
      actions={!isSaving && <BarSaveButton isEnabled={state.isSaveEnable.value} onClick={save} />}
      footer={
        !isSaving && <BottomSaveButton label="সেভ করুন" enabled={state.isSaveEnable.value} onClick={save} />
      }
    >
      {isSaving && (
        <div class="product-form-sending">
          <LoadingView />
        </div>
      )}
      <div ref={form} class="product-form" inert={isSaving}>
        <ProductImageView pictures={state.pictures} />
        <TextField
          text={state.name}
          label="পণ্যের নাম *"
          hint="পণ্যের নাম লিখুন"
          error={state.isNameError.value ? 'পণ্যের নাম দেয়া বাকি আছে।' : undefined}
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
    </Page>
  )
}

/** The form is longer than the screen: what was just marked may be out of sight. */
function showFirstMissing(form: HTMLElement | null) {
  const missing = form?.querySelector('[aria-invalid=true], [role=alert], .pick-row.missing')
  missing?.scrollIntoView({ block: 'center', behavior: 'smooth' })
}

function ShelfRows({ state: { shelf, isCategoryError } }: { state: ProductFormState }) {
  const { selectedUnit, selectedCategory, selectedSubCategory } = shelf
  return (
    <>
      <PickRow label="পণ্যের একক *" chosen={selectedUnit.value?.nameEn ?? 'Unit'} onClick={shelf.chooseUnit} />
      <PickRow
        label="ক্যাটাগরি *"
        chosen={selectedCategory.value?.name ?? 'Uncategorized'}
        isMissing={isCategoryError.value && !selectedCategory.value}
        onClick={shelf.chooseCategory}
      />
      <PickRow
        label="সাব ক্যাটাগরি"
        chosen={selectedSubCategory.value?.name ?? 'Uncategorized'}
        onClick={shelf.chooseSubCategory}
      />
    </>
  )
}

const letters = new Intl.Segmenter('bn')

/** The first 15 letters of a description. An empty one counts as given. */
function shortText(html: string | undefined): string | undefined {
  if (html === undefined) return undefined
  const beginning = plainText(html).slice(0, 200)
  const first = [...letters.segment(beginning)].slice(0, 15)
  return first.map(({ segment }) => segment).join('')
}
