export interface Shared {
  title?: string
  text?: string
  url?: string
}

/** Takes whatever is shared, as if the user had picked an app at once. */
export class ShareSheet {
  readonly shared: Shared[] = []

  readonly plugin = {
    canShare: () => ({ value: true }),
    share: ({ title, text, url }: Shared) => {
      if (!text && !url) throw new Error('Must provide a URL or Message or files')
      this.shared.push({ title, text, url })
      return { activityType: 'sandbox' }
    },
  }
}
