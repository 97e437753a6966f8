/** Writes to the browser's console, for developers. */
export class LoggerUtil {
  static readonly instance = new LoggerUtil()

  showPrint(text: string) {
    if (text !== '') console.log(text)
  }
}
