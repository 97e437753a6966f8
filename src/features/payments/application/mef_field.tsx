import { CustomFormWidget } from '../../../common/ui/form/custom_form_widget'
import type { FieldForm } from '../../../common/ui/form/field_form'
import { DocumentState } from './document_state'
import { DocumentTile } from './document_tile'
import { DropDown } from './drop_down'
import { DropDownState } from './drop_down_state'
import { DateLineState, LocationState, TextLineState } from './line_states'
import './mef_field.css'
import type { FieldState } from './mef_info_state'

/** One field of a section, as its kind wants it. */
export function MefField({ field, form }: { field: FieldState; form: FieldForm }) {
  if (field instanceof TextLineState) return <TextLine line={field} form={form} />
  if (field instanceof DateLineState) return <DateLine line={field} form={form} />
  if (field instanceof LocationState) return <LocationLines location={field} />
  if (field instanceof DropDownState) return <DropDown state={field} />
  if (field instanceof DocumentState) return <DocumentTile document={field} />
  return <h2 class="mef-field-header">{field.message}</h2>
}

function TextLine({ line, form }: { line: TextLineState; form: FieldForm }) {
  const { label, hint, is_editable } = line.item
  return (
    <CustomFormWidget
      form={form}
      controller={line.text}
      label={label}
      hint={hint}
      enabled={is_editable}
      inputType={line.hasNumbers ? 'number' : 'text'}
      filter={line.filter}
      isSecret={line.isSecret}
      check={line.check}
    />
  )
}

function DateLine({ line, form }: { line: DateLineState; form: FieldForm }) {
  const { label, hint } = line.item
  return (
    <CustomFormWidget
      form={form}
      controller={line.text}
      label={label}
      hint={hint}
      check={line.check}
      isDropDown
      dropDownIcon="assets/icons/event.svg"
      navigationMethod={line.pick}
    />
  )
}

const places = ['বিভাগ নির্বাচন করুন', 'জেলা নির্বাচন করুন', 'থানা নির্বাচন করুন']

function LocationLines({ location }: { location: LocationState }) {
  return (
    <>
      {places.map((title, index) => (
        <CustomFormWidget
          key={title}
          controller={location.names[index]}
          label={title}
          hint={title}
          isDropDown
          navigationMethod={location.pick}
        />
      ))}
    </>
  )
}
