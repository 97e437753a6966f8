import { Device } from '@capacitor/device'

export class DeviceUtils {
  /** Returns the manufacturer's name in its own spelling, such as "SUNMI". */
  static async getDeviceBrand(): Promise<string> {
    return (await Device.getInfo()).manufacturer
  }
}
