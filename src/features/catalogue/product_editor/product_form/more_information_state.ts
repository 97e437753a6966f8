import { signal } from '@preact/signals'
import { readNumber } from '../../../../common/formats/amounts'

const day = { key: 'day', label: 'দিন' }
const week = { key: 'week', label: 'সপ্তাহ' }
const month = { key: 'month', label: 'মাস' }
const year = { key: 'year', label: 'বছর' }

/**
 * VAT and warranty. They are sent even if their section is closed, but only if their switch is on. Switching
 * it off keeps the value.
 */
export class MoreInformationState {
  readonly isOpen = signal(false)
  readonly hasVat = signal(false)
  readonly vat = signal('')
  readonly hasWarranty = signal(false)
  readonly warranty = signal('')
  readonly warrantyUnit = signal(day)
  readonly warrantyUnits

  constructor(isNew: boolean) {
    this.warrantyUnits = isNew ? [day, month, year] : [day, week, month, year]
  }

  toggle = () => toggle(this.isOpen)
  toggleVat = () => toggle(this.hasVat)
  toggleWarranty = () => toggle(this.hasWarranty)

  chooseWarrantyUnit = (key: string | undefined) => {
    this.warrantyUnit.value = this.warrantyUnits.find(unit => unit.key === key) ?? day
  }

  given() {
    const isWarranted = this.hasWarranty.value
    return {
      vatPercentage: this.hasVat.value ? readNumber(this.vat.value) : undefined,
      warranty: isWarranted ? readNumber(this.warranty.value) : undefined,
      warrantyUnit: isWarranted ? this.warrantyUnit.value.key : undefined,
    }
  }
}

function toggle(flag: { value: boolean }) {
  flag.value = !flag.value
}
