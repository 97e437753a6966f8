import type { Files } from '../devices/files'
import type { Printer } from '../devices/printer'
import type { Plugin } from './phone'

/** The text that was copied last. */
export type Clipboard = { value: string }

/** Returns the native methods of the plugins for small device services. */
export function devicePlugins(files: Files, printer: Printer, clipboard: Clipboard): Record<string, Plugin> {
  return {
    Preferences: preferences(),
    SecureStorage: secureStorage(),
    Filesystem: files.plugin,
    Device: {
      getId: () => ({ identifier: 'sandbox' }),
      getInfo: () => ({
        model: 'Sandbox',
        manufacturer: printer.isTerminal ? 'SUNMI' : 'Sandbox',
        name: 'Simulated phone',
        platform: 'android',
        operatingSystem: 'android',
        osVersion: '13',
        androidSDKVersion: 33,
        isVirtual: true,
        webViewVersion: '120.0',
      }),
      getLanguageCode: () => ({ value: navigator.language.split('-')[0] }),
      getLanguageTag: () => ({ value: navigator.language }),
    },
    App: {
      getInfo: () => ({ name: 'Ledgrin', id: 'sandbox', build: '1', version: '1.0' }),
      getState: () => ({ isActive: true }),
    },
    Clipboard: {
      write: ({ string, url }: { string?: string; url?: string }) => {
        clipboard.value = string ?? url ?? ''
      },
      read: () => ({ ...clipboard, type: 'text/plain' }),
    },
    FirebaseCrashlytics: {
      recordException: (report: object) => console.warn('Crash report', report),
      log: ({ message }: { message: string }) => console.warn('Crash log', message),
      setCustomKey: () => undefined,
    },
  }
}

/** Stores preferences in the browser, like the module's database, so that both are deleted together. */
function preferences(): Plugin {
  let group = 'CapacitorStorage'
  const stored = () => new Stored(`preferences/${group}/`)
  return {
    configure: (options: { group?: string }) => {
      group = options.group ?? group
    },
    get: ({ key }: { key: string }) => ({ value: stored().get(key) }),
    set: ({ key, value }: { key: string; value: string }) => stored().set(key, value),
    remove: ({ key }: { key: string }) => stored().remove(key),
    clear: () => stored().clear(),
    keys: () => ({ keys: stored().keys() }),
  }
}

function secureStorage(): Plugin {
  const stored = new Stored('secure/')
  return {
    internalGetItem: ({ prefixedKey }: { prefixedKey: string }) => ({ data: stored.get(prefixedKey) }),
    internalSetItem: ({ prefixedKey, data }: { prefixedKey: string; data: string }) =>
      stored.set(prefixedKey, data),
    internalRemoveItem: ({ prefixedKey }: { prefixedKey: string }) => {
      const success = stored.get(prefixedKey) !== null
      stored.remove(prefixedKey)
      return { success }
    },
  }
}

class Stored {
  constructor(private readonly prefix: string) {}

  get = (key: string) => localStorage.getItem(this.prefix + key)
  set = (key: string, value: string) => localStorage.setItem(this.prefix + key, value)
  remove = (key: string) => localStorage.removeItem(this.prefix + key)

  keys() {
    const all = Object.keys(localStorage).filter(name => name.startsWith(this.prefix))
    return all.map(name => name.slice(this.prefix.length))
  }

  clear() {
    for (const key of this.keys()) this.remove(key)
  }
}
