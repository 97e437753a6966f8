import type { ComponentChildren } from 'preact'
import { useEffect, useId, useLayoutEffect, useRef } from 'preact/hooks'
import { Page } from '../../../app/page'
import { AssetImage } from '../../../assets/asset_image'
import { BottomSaveButton } from '../../../common/ui/buttons/bottom_save_button'
import { ColorUtils } from '../../../common/ui/colors'
import { ChoiceCard } from '../../../common/ui/form/choice_card'
import { inputFilter } from '../../../common/ui/form/input_filter'
import { LengthFormatter } from '../../../common/ui/form/input_formatters'
import { PictureTile } from '../../../common/ui/form/picture_tile'
import { DashedBorder } from '../../../common/ui/notices/dashed_border'
import { Spoken } from '../../../common/ui/spoken'
import { amountFormatters } from './entry_amounts'
import type { EntryForm } from './entry_form'
import type { EntryPictures } from './entry_pictures'
import './entry_form_view.css'

interface EntryFormViewProps {
  title: string
  form: EntryForm
  onAmountChanged: () => void
  canSubmit: boolean
  onSubmit: () => void
  /** Between the amount and the date. */
  children: ComponentChildren
  /** Above the note. */
  more?: ComponentChildren
}

/** The page of every kind of entry. */
export function EntryFormView({
  title,
  form,
  onAmountChanged,
  canSubmit,
  onSubmit,
  children,
  more,
}: EntryFormViewProps) {
  return (
    <Page
      title={title}
      footer={<BottomSaveButton label="সাবমিট করুন" enabled={canSubmit} onClick={onSubmit} />}
    >
      <h2 class="entry-form-band">হিসাব তথ্য</h2>
      <div class="entry-form">
        <AmountField form={form} onChanged={onAmountChanged} />
        {children}
        <ChoiceCard
          label="তারিখ *"
          chosen={form.date.shown.value}
          icon="assets/icons/event.svg"
          onClick={form.date.choose}
        />
      </div>
      <h2 class="entry-form-band">অন্যান্য তথ্য</h2>
      <div class="entry-form">
        {more}
        <NoteField form={form} />
        <Pictures pictures={form.pictures} />
      </div>
    </Page>
  )
}

const amountFilter = inputFilter(...amountFormatters)

function AmountField({ form, onChanged }: { form: EntryForm; onChanged: () => void }) {
  const field = useRef<HTMLInputElement>(null)
  const errorId = useId()
  const error = form.amountError.value
  useLayoutEffect(() => amountFilter(field.current), [])
  useEffect(() => {
    form.focusAmount = () => field.current?.focus()
    form.focusAmount()
  }, [form])
  return (
    <label class="entry-form-amount">
      টাকার পরিমাণ *
      <input
        ref={field}
        value={form.amount.value}
        placeholder="পরিমাণ লিখুন"
        inputMode="decimal"
        autocomplete="off"
        aria-invalid={error !== undefined}
        aria-describedby={errorId}
        onInput={event => {
          form.amount.value = event.currentTarget.value
          onChanged()
        }}
      />
      <span id={errorId} class="entry-form-error" aria-live="polite">
        {error}
      </span>
    </label>
  )
}

const noteFilter = inputFilter(new LengthFormatter(118))

function NoteField({ form: { note } }: { form: EntryForm }) {
  const field = useRef<HTMLTextAreaElement>(null)
  useLayoutEffect(() => noteFilter(field.current), [])
  return (
    <label class="entry-form-note">
      নোট
      <textarea
        ref={field}
        rows={1}
        value={note.value}
        placeholder="বিস্তারিত লিখুন"
        onInput={event => {
          note.value = event.currentTarget.value
        }}
      />
    </label>
  )
}

function Pictures({ pictures }: { pictures: EntryPictures }) {
  return (
    <div>
      <p class="entry-form-heading">ছবি যোগ করুন</p>
      <div class="entry-form-pictures">
        <button type="button" aria-label={Spoken.addPicture} onClick={pictures.add}>
          <DashedBorder color={ColorUtils.primary} radius={8} dash={4} gap={4} />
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
