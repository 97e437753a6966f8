import { amountFilter, numberFilter } from '../../../src/common/ui/form/input_filter'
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
        <TakaWidget
          value=""
          sign="minus"
          valueChild={<strong>১,০০০</strong>}
          signStyle={{ color: '#dc3044', fontSize: 20 }}
        />
      </Specimen>
      <Specimen name="amountFilter: two decimals" onSheet>
        <input ref={amountFilter} inputMode="decimal" aria-label="Price" />
      </Specimen>
      <Specimen name="numberFilter: any decimals" onSheet>
        <input ref={numberFilter} inputMode="decimal" aria-label="Weight" />
      </Specimen>
    </>
  )
}
