/** Records what the module opens in other apps: phone numbers in the dialler, web pages in the browser. */
export class Dialler {
  readonly opened: string[] = []

  readonly plugin = {
    canOpenUrl: ({ url }: { url: string }) => ({ value: /^(https?|tel|mailto):/.test(url) }),
    openUrl: ({ url }: { url: string }) => {
      this.opened.push(url)
      return { completed: true }
    },
  }
}
