import { Device } from '@capacitor/device'

export class DeviceUtils {
  /** As the maker of the phone or terminal writes it. */
  static async getDeviceBrand(): Promise<string> {
    return (await Device.getInfo()).manufacturer
  }
}
