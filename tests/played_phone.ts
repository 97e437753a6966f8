import { Printer } from '../sandbox/devices/printer'
import { type Plugin, pluginHeaders } from '../sandbox/host/phone'

type Message = [method: string, argument?: unknown]
type Entry = { key: string; value: string }
type Secret = { prefixedKey: string; data: string }

/**
 * The simulated phone for unit tests, with the native side of the plugins and a host that answers with
 * `answers`. Import this file before any module that uses a plugin.
 */
export const phone = {
  isConnected: true,
  /** True if Android can reach the internet over the connection. */
  hasInternet: true,
  preferences: new Map<string, string>(),
  secrets: new Map<string, string>(),
  files: new Map<string, string>(),
  /** The host's answers by message name. A function is called with the message's argument. */
  answers: {} as Record<string, unknown>,
  /** All messages from the module, oldest first. */
  messages: [] as Message[],
  /** The thermal printer within reach of the phone. */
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
  /** Read anew for each call, since a test may replace the printer. */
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

/** Simulates `navigator.locks`. Work with the same name runs in turn, or at the same time if it is shared. */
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

/** Replaces Capacitor's bridge, which needs a page. Copies all data as JSON, and never sends an event. */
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
