import { Printer } from '../sandbox/devices/printer'
import { type Plugin, pluginHeaders } from '../sandbox/host/phone'

type Message = [method: string, argument?: unknown]
type Entry = { key: string; value: string }
type Secret = { prefixedKey: string; data: string }

/**
 * A phone for unit tests: what the plugins' native halves would do, and a host that answers with `answers`. Import it
 * before anything that uses a plugin.
 */
export const phone = {
  isConnected: true,
  /** Whether Android has found the internet behind the connection. */
  hasInternet: true,
  preferences: new Map<string, string>(),
  secrets: new Map<string, string>(),
  files: new Map<string, string>(),
  /** By message name: a value, or a function of the argument. */
  answers: {} as Record<string, unknown>,
  /** Every message of the module, in order. */
  messages: [] as Message[],
  /** The thermal printer that it reaches. */
  printer: new Printer(),
}

const plugins: Record<string, Plugin> = {
  Network: {
    getStatus: () => ({
      connected: phone.isConnected && phone.hasInternet,
      connectionType: phone.isConnected ? 'cellular' : 'none',
    }),
  },
  MethodChannel: {
    invokeMethod: async ({ method, argument }: { method: string; argument?: unknown }) => {
      phone.messages.push(argument === undefined ? [method] : [method, argument])
      const answer = phone.answers[method]
      return { value: await (typeof answer === 'function' ? answer(argument) : answer) }
    },
    closeModule: () => undefined,
  },
  Preferences: {
    configure: () => undefined,
    get: ({ key }: Entry) => ({ value: phone.preferences.get(key) ?? null }),
    set: ({ key, value }: Entry) => phone.preferences.set(key, value),
    clear: () => phone.preferences.clear(),
  },
  Filesystem: {
    writeFile: ({ path, data }: { path: string; data: string }) => phone.files.set(path, data),
    readFile: ({ path }: { path: string }) => ({ data: phone.files.get(path) }),
    deleteFile: ({ path }: { path: string }) => phone.files.delete(path),
    readdir: ({ path }: { path: string }) => ({
      files: [...phone.files.keys()]
        .filter(name => name.startsWith(`${path}/`))
        .map(name => ({ name: name.slice(path.length + 1) })),
    }),
  },
  Device: { getInfo: () => ({ manufacturer: 'Sandbox' }) },
  /** Each test may bring a printer of its own. */
  get Printer() {
    return phone.printer.plugin
  },
  SecureStorage: {
    internalGetItem: ({ prefixedKey }: Secret) => ({ data: phone.secrets.get(prefixedKey) ?? null }),
    internalSetItem: ({ prefixedKey, data }: Secret) => phone.secrets.set(prefixedKey, data),
    internalRemoveItem: ({ prefixedKey }: Secret) => ({ success: phone.secrets.delete(prefixedKey) }),
  },
}

type Work = (lock: object | null) => Promise<unknown>

/** Work of one name, in turn or, where it is shared, side by side, as in the web view. */
const locks = {
  wanted: new Set<{ name: string; isShared: boolean; end: Promise<unknown> }>(),
  request(name: string, ...given: [Work] | [LockOptions, Work]) {
    const work = given.at(-1) as Work
    const { mode, ifAvailable } = given.length > 1 ? (given[0] as LockOptions) : {}
    const isShared = mode === 'shared'
    const before = [...locks.wanted].filter(other => other.name === name && !(isShared && other.isShared))
    if (ifAvailable && before.length > 0) return work(null)
    const end = Promise.allSettled(before.map(other => other.end)).then(() => work({}))
    const lock = { name, isShared, end }
    locks.wanted.add(lock)
    const leave = () => locks.wanted.delete(lock)
    end.then(leave, leave)
    return end
  },
}
Object.defineProperty(globalThis, 'navigator', { value: { locks }, configurable: true, writable: true })

const page = Object.assign(new EventTarget(), { visibilityState: 'visible' })
Object.defineProperty(globalThis, 'document', { value: page, configurable: true })

/** In place of the framework's bridge, which needs a page. What crosses is copied as JSON; no event ever comes. */
Object.assign(globalThis, {
  androidBridge: {},
  Capacitor: {
    PluginHeaders: pluginHeaders(plugins),
    nativePromise: async (plugin: string, method: string, options: object = {}) =>
      copyOf(await plugins[plugin]![method]!(copyOf(options) as never)),
    nativeCallback: () => 'listener',
  },
})

function copyOf(data: unknown): unknown {
  return data === undefined ? undefined : JSON.parse(JSON.stringify(data))
}
