import { signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import { toasts } from '../../../common/ui/toasts/toasts'

/** The area where the courier picks up the shop's parcels. Holds the names that the back-end uses. */
export class PickupArea {
  readonly district
  readonly thana

  constructor(district = '', thana = '') {
    this.district = signal(district)
    this.thana = signal(thana)
  }

  pickDistrict = async () => {
    const district = await openScreen('DistrictSelectView').result
    if (district === undefined) return
    // The chosen thana isn't in the new district.
    if (district !== this.district.value) this.thana.value = ''
    this.district.value = district
  }

  pickThana = async () => {
    const district = this.district.peek()
    if (!district) return toasts.showWarning('প্রথমে জেলা সিলেক্ট করুন')
    const thana = await openScreen('DistrictSelectView', { district }).result
    if (thana !== undefined) this.thana.value = thana
  }
}
