import type { Files } from './files'

export interface Shared {
  title?: string
  text?: string
  url?: string
  files?: { path: string; content: string }[]
}

/** Records everything that the module shares, as if the owner had picked an app at once. */
export class ShareSheet {
  readonly shared: Shared[] = []

  constructor(private readonly files: Files) {}

  readonly plugin = {
    canShare: () => ({ value: true }),
    share: ({ title, text, url, files = [] }: Omit<Shared, 'files'> & { files?: string[] }) => {
      const paths = url?.startsWith('file:') ? [...files, url] : files
      if (!text && !url && paths.length === 0) throw new Error('Must provide a URL or Message or files')
      const attached = paths.map(path => {
        const content = this.files.contentOf(path)
        if (content === undefined) throw new Error(`No file to share at ${path}`)
        return { path, content }
      })
      this.shared.push({ title, text, url, ...(attached.length > 0 && { files: attached }) })
      return { activityType: 'sandbox' }
    },
  }
}
