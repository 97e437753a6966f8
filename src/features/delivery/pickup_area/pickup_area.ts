import { signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import { toasts } from '../../../common/ui/toasts/toasts'

/** Where the courier fetches the shop's parcels. The back-end's names are kept and sent. */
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
    // The thana of the former district doesn't lie in the new one.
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
