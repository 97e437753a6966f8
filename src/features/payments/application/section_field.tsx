import type { FieldForm } from '../../../common/ui/form/field_form'
import { TextField } from '../../../common/ui/form/text_field'
import { DocumentState } from './document_state'
import { DocumentTile } from './document_tile'
import { DropDown } from './drop_down'
import { DropDownState } from './drop_down_state'
import { DateFieldState, LocationState, TextFieldState } from './field_states'
import './section_field.css'
import type { FieldState } from './section_state'

/** Shows a field of a section with the control for its type. */
export function SectionField({ field, form }: { field: FieldState; form: FieldForm }) {
  if (field instanceof TextFieldState) return <TextLine line={field} form={form} />
  if (field instanceof DateFieldState) return <DateLine line={field} form={form} />
  if (field instanceof LocationState) return <LocationLines location={field} />
  if (field instanceof DropDownState) return <DropDown state={field} />
  if (field instanceof DocumentState) return <DocumentTile document={field} />
  return <h2 class="section-field-header">{field.message}</h2>
}

function TextLine({ line, form }: { line: TextFieldState; form: FieldForm }) {
  const { label, hint, is_editable } = line.item
  return (
    <TextField
      form={form}
      text={line.text}
      label={label}
      hint={hint}
      enabled={is_editable}
      kind={line.kind}
      formatters={line.formatters}
      isSecret={line.isSecret}
      check={line.check}
    />
  )
}

function DateLine({ line, form }: { line: DateFieldState; form: FieldForm }) {
  const { label, hint } = line.item
  return (
    <TextField
      form={form}
      text={line.text}
      label={label}
      hint={hint}
      check={line.check}
      pickIcon="assets/icons/event.svg"
      onPick={line.pick}
    />
  )
}

const places = ['বিভাগ নির্বাচন করুন', 'জেলা নির্বাচন করুন', 'থানা নির্বাচন করুন']

function LocationLines({ location }: { location: LocationState }) {
  return (
    <>
      {places.map((title, index) => (
        <TextField
          key={title}
          text={location.names[index]}
          label={title}
          hint={title}
          onPick={location.pick}
        />
      ))}
    </>
  )
}
