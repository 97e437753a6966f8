import { signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'

/** Where the courier fetches the shop's parcels. The back-end's names are kept and sent. */
export class PickupArea {
  readonly district
  readonly thana

  constructor(
    district = '',
    thana = '',
    private readonly onPicked: (district: string, thana: string) => void = () => {},
  ) {
    this.district = signal(district)
    this.thana = signal(thana)
  }

  /** The thana of the former district doesn't lie in the new one. */
  pickDistrict = async () => {
    const district = await openScreen('DistrictSelectView', { isSelectDistrict: true }).result
    if (district !== undefined) this.#take(district, '')
  }

  pickThana = async () => {
    const district = this.district.peek()
    const thana = await openScreen('DistrictSelectView', {
      isSelectDistrict: false,
      selectedDistrict: district,
    }).result
    if (thana !== undefined) this.#take(district, thana)
  }

  #take(district: string, thana: string) {
    this.district.value = district
    this.thana.value = thana
    this.onPicked(district, thana)
  }
}
