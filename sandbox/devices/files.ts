interface Place {
  path: string
  directory?: string
}

/** A file that the module has saved in a folder that the owner can open. */
export interface Download {
  path: string
  size: number
  /** The content as a `data:` URL. */
  content: string
}

/** Folders that only the app itself can read. */
const ownPlaces = ['CACHE', 'DATA', 'LIBRARY', 'EXTERNAL_CACHE', 'TEMPORARY']
const kinds: Record<string, string> = {
  png: 'image/png',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  pdf: 'application/pdf',
  csv: 'text/csv',
  txt: 'text/plain',
}

/** Simulates the phone's storage. Only files in the app's `DATA` folder survive a reload of the host page. */
export class Files {
  readonly downloads: Download[] = []
  /** True if the owner lets the module save files in public folders. */
  isPermitted = true
  /** How often the owner was asked for this permission. */
  questions = 0
  /** True if apps can write to the download folder. Newer phones only let them write to the documents. */
  isDownloadFolderOpen = true
  /** File contents in base64, by address. */
  readonly #files = new Map<string, string>()

  readonly plugin = {
    checkPermissions: () => this.#permission(),
    requestPermissions: () => {
      this.questions += 1
      return this.#permission()
    },
    writeFile: ({ data, encoding, ...place }: Place & { data: string; encoding?: string }) => {
      if (place.directory === 'EXTERNAL_STORAGE' && !this.isDownloadFolderOpen) {
        throw new Error('Unable to do file operation, user denied permission request.')
      }
      const uri = addressOf(place)
      const base64 = encoding ? base64Of(data) : data.slice(data.indexOf(',') + 1)
      if (place.directory === 'DATA') localStorage.setItem(uri, base64)
      else this.#files.set(uri, base64)
      if (!ownPlaces.includes(place.directory ?? '')) {
        this.downloads.push({ path: place.path, size: atob(base64).length, content: this.contentOf(uri)! })
      }
      return { uri }
    },
    readFile: (place: Place & { encoding?: string }) => {
      const base64 = this.#find(place)
      return { data: place.encoding ? textOf(base64) : base64 }
    },
    getUri: (place: Place) => ({ uri: addressOf(place) }),
    stat: (place: Place) => {
      const size = atob(this.#find(place)).length
      return { name: place.path.split('/').at(-1), type: 'file', size, mtime: 0, uri: addressOf(place) }
    },
    deleteFile: (place: Place) => {
      this.#find(place)
      this.#files.delete(addressOf(place))
      localStorage.removeItem(addressOf(place))
    },
    readdir: (place: Place) => {
      const folder = `${addressOf(place)}/`
      const inside = Object.keys(localStorage).filter(uri => uri.startsWith(folder))
      if (inside.length === 0) throw new Error('Directory does not exist.')
      return { files: inside.map(uri => ({ name: uri.slice(folder.length), type: 'file', uri })) }
    },
    mkdir: () => undefined,
  }

  /** Returns a file's content as a `data:` URL. Undefined if there is no such file. */
  contentOf(uri: string): string | undefined {
    const base64 = this.#files.get(uri)
    const kind = kinds[uri.slice(uri.lastIndexOf('.') + 1).toLowerCase()] ?? 'application/octet-stream'
    return base64 === undefined ? undefined : `data:${kind};base64,${base64}`
  }

  #permission() {
    return { publicStorage: this.isPermitted ? 'granted' : 'denied' }
  }

  #find(place: Place) {
    const address = addressOf(place)
    const base64 = this.#files.get(address) ?? localStorage.getItem(address)
    if (base64 === null) throw new Error('File does not exist.')
    return base64
  }
}

function addressOf({ path, directory }: Place) {
  return directory ? `file:///${directory.toLowerCase()}/${path.replace(/^\/+/, '')}` : path
}

function base64Of(text: string) {
  return btoa(String.fromCharCode(...new TextEncoder().encode(text)))
}

function textOf(base64: string) {
  return new TextDecoder().decode(bytesOf(base64))
}

export function bytesOf(base64: string) {
  return Uint8Array.from(atob(base64), letter => letter.charCodeAt(0))
}
