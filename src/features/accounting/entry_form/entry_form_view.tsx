import type { ComponentChildren } from 'preact'
import { Page } from '../../../app/page'
import { AssetImage } from '../../../assets/asset_image'
import { PageButton } from '../../../common/ui/buttons/page_button'
import { ChoiceCard } from '../../../common/ui/form/choice_card'
import { PictureTile } from '../../../common/ui/form/picture_tile'
import { TextField } from '../../../common/ui/form/text_field'
import { Labels } from '../../../common/ui/labels'
import { DashedBorder } from '../../../common/ui/notices/dashed_border'
import { FormBand } from '../parts/form_band'
import { amountError, amountFormatters, missingAmount } from './entry_amounts'
import type { EntryForm } from './entry_form'
import type { EntryPictures } from './entry_pictures'
import './entry_form_view.css'

interface EntryFormViewProps {
  title: string
  form: EntryForm
  isComplete: boolean
  onSubmit: () => void
  /** Shown between the amount and the date. */
  children: ComponentChildren
  /** Shown above the note. */
  more?: ComponentChildren
}

/** Shows the form page that all kinds of entry have in common. */
export function EntryFormView({ title, form, isComplete, onSubmit, children, more }: EntryFormViewProps) {
  const { fields, amount, isAmountEmptied, date, note, pictures } = form
  return (
    <Page title={title} footer={<PageButton label="সাবমিট করুন" enabled={isComplete} onClick={onSubmit} />}>
      <FormBand text="হিসাব তথ্য" />
      <div class="entry-form">
        <TextField
          class="entry-form-amount"
          label="টাকার পরিমাণ *"
          hint="পরিমাণ লিখুন"
          kind="measure"
          formatters={amountFormatters}
          form={fields}
          text={amount}
          check={amountError}
          error={isAmountEmptied.value ? missingAmount : undefined}
          startsTyping
          onChanged={form.amountChanged}
        />
        {children}
        <ChoiceCard
          label="তারিখ *"
          form={fields}
          chosen={date.shown.value}
          icon="assets/icons/event.svg"
          onClick={date.choose}
        />
      </div>
      <FormBand text="অন্যান্য তথ্য" />
      <div class="entry-form">
        {more}
        <TextField label="নোট" hint="বিস্তারিত লিখুন" look="box" isLong most={118} form={fields} text={note} />
        <Pictures pictures={pictures} />
      </div>
    </Page>
  )
}

function Pictures({ pictures }: { pictures: EntryPictures }) {
  return (
    <div>
      <p class="entry-form-heading">ছবি যোগ করুন</p>
      <div class="entry-form-pictures">
        <button type="button" aria-label={Labels.addPicture} onClick={pictures.add}>
          <DashedBorder color="var(--primary)" radius={8} dash={4} gap={4} />
          <AssetImage path="assets/images/camera_icon.svg" />
        </button>
        {pictures.list.value.map(picture => (
          <PictureTile
            key={picture}
            picture={picture.shown.value ?? ''}
            onRemove={() => pictures.remove(picture)}
          />
        ))}
      </div>
    </div>
  )
}
