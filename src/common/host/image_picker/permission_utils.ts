/** The picker is the host's, and so is the question for camera and storage that comes before it. */
export class PermissionUtils {
  static readonly instance = new PermissionUtils()

  async checkPermission(): Promise<boolean> {
    return true
  }
}
