/** Notes the addresses that the module hands to other apps: numbers to the dialler, pages to the browser. */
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
