import { TextField } from '../../../src/common/ui/form/text_field'
import { TakaWidget } from '../../../src/features/accounting/parts/taka_widget'
import { Specimen } from '../gallery'

export const title = 'Amounts'

export function Section() {
  return (
    <>
      <Specimen name="TakaWidget" onSheet>
        <TakaWidget value="১,২৩৪.৫০" />
      </Specimen>
      <Specimen name="TakaWidget, a negative amount" onSheet>
        <TakaWidget value="-২৫০" />
      </Specimen>
      <Specimen name="TakaWidget, a figure of its own" onSheet>
        <TakaWidget value="" sign="minus" valueChild={<strong>১,০০০</strong>} />
      </Specimen>
      <div style={{ padding: '16px', display: 'grid', gap: '12px', background: '#fff' }}>
        <TextField label="Price" hint="Two decimals" kind="amount" initialText="0.0" />
        <TextField label="Weight" hint="Any decimals" kind="measure" />
        <TextField label="Days" hint="Whole numbers" kind="count" />
        <TextField label="Note" hint="Five letters" most={5} />
      </div>
    </>
  )
}
