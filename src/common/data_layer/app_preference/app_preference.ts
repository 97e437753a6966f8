/** Small values that outlive the module, shared with the host. */
export class AppPreference {
  static async getBool(): Promise<boolean> {
    return false
  }

  static async clearAllPrefData(): Promise<void> {}
}
