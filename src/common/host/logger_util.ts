/** The console, for whoever follows the module from a desk. */
export class LoggerUtil {
  static readonly instance = new LoggerUtil()

  showPrint(text: string) {
    if (text !== '') console.log(text)
  }
}
