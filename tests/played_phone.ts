import { Printer } from '../sandbox/devices/printer'
import { Phone, type Plugin, type WebView } from '../sandbox/host/phone'

type Message = [method: string, argument?: unknown]
type Entry = { key: string; value: string }

/**
 * A phone for unit tests: what the plugins' native halves would do, and a host that answers with `answers`. Import it
 * before anything that uses a plugin.
 */
export const phone = {
  isConnected: true,
  preferences: new Map<string, string>(),
  secrets: new Map<string, string>(),
  /** By message name: a value, or a function of the argument. */
  answers: {} as Record<string, unknown>,
  /** Every message of the module, in order. */
  messages: [] as Message[],
  /** The thermal printer that it reaches. */
  printer: new Printer(),
}

const plugins: Record<string, Plugin> = {
  Network: { getStatus: () => ({ connectionType: phone.isConnected ? 'cellular' : 'none' }) },
  MethodChannel: {
    invokeMethod: async ({ method, argument }: { method: string; argument?: unknown }) => {
      phone.messages.push(argument === undefined ? [method] : [method, argument])
      const answer = phone.answers[method]
      return { value: await (typeof answer === 'function' ? answer(argument) : answer) }
    },
  },
  Preferences: {
    configure: () => undefined,
    get: ({ key }: Entry) => ({ value: phone.preferences.get(key) ?? null }),
    set: ({ key, value }: Entry) => phone.preferences.set(key, value),
    clear: () => phone.preferences.clear(),
  },
  Device: { getInfo: () => ({ manufacturer: 'Sandbox' }) },
  /** Each test may bring a printer of its own. */
  get Printer() {
    return phone.printer.plugin
  },
  SecureStoragePlugin: {
    get: ({ key }: Entry) => ({ value: secret(key) }),
    set: ({ key, value }: Entry) => phone.secrets.set(key, value),
    remove: ({ key }: Entry) => secret(key) && phone.secrets.delete(key),
  },
}

function secret(key: string) {
  const value = phone.secrets.get(key)
  if (value === undefined) throw new Error('Item with given key does not exist')
  return value
}

/** Work of one name, in turn, as in the web view. */
const locks = {
  queues: new Map<string, Promise<unknown>>(),
  request(name: string, ...given: [...unknown[], (lock: object | null) => Promise<unknown>]) {
    const work = given.at(-1) as (lock: object | null) => Promise<unknown>
    const isBusy = locks.queues.has(name)
    if (isBusy && given.length > 1) return work(null)
    const turn = (locks.queues.get(name) ?? Promise.resolve()).catch(() => undefined).then(() => work({}))
    locks.queues.set(name, turn)
    const leave = () => locks.queues.get(name) === turn && locks.queues.delete(name)
    turn.then(leave, leave)
    return turn
  },
}
Object.defineProperty(globalThis, 'navigator', { value: { locks }, configurable: true, writable: true })

new Phone(plugins, path => path).start(globalThis as unknown as WebView)
