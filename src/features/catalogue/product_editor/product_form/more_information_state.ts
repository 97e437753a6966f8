import { signal } from '@preact/signals'
import { readNumber } from '../../../../common/formats/amounts'

const day = { key: 'day', label: 'দিন' }
const week = { key: 'week', label: 'সপ্তাহ' }
const month = { key: 'month', label: 'মাস' }
const year = { key: 'year', label: 'বছর' }

/** VAT and warranty. A closed block is sent like an open one; what a switch hides stays, and isn't sent. */
export class MoreInformationState {
  readonly isMoreInfoOpen = signal(false)
  readonly isVatEnable = signal(false)
  readonly vat = signal('')
  readonly isWarrantyEnable = signal(false)
  readonly warranty = signal('')
  readonly selectedWarrantyUnit = signal(day)
  readonly warrantyUnitList

  constructor(isNew: boolean) {
    this.warrantyUnitList = isNew ? [day, month, year] : [day, week, month, year]
  }

  toggleMoreInfo = () => toggle(this.isMoreInfoOpen)
  toggleVat = () => toggle(this.isVatEnable)
  toggleWarranty = () => toggle(this.isWarrantyEnable)

  chooseWarrantyUnit = (key: string | undefined) => {
    this.selectedWarrantyUnit.value = this.warrantyUnitList.find(unit => unit.key === key) ?? day
  }

  given() {
    const isWarranted = this.isWarrantyEnable.value
    return {
      vatPercentage: this.isVatEnable.value ? readNumber(this.vat.value) : undefined,
      warranty: isWarranted ? readNumber(this.warranty.value) : undefined,
      warrantyUnit: isWarranted ? this.selectedWarrantyUnit.value.key : undefined,
    }
  }
}

function toggle(flag: { value: boolean }) {
  flag.value = !flag.value
}
