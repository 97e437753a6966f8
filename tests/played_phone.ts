import { Printer } from '../sandbox/devices/printer'

type Message = [method: string, argument?: unknown]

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

const plugins: Record<string, Record<string, (options: Record<string, string>) => unknown>> = {
  Network: { getStatus: () => ({ connectionType: phone.isConnected ? 'cellular' : 'none' }) },
  MethodChannel: {
    invokeMethod: ({ method, argument }) => {
      phone.messages.push(argument === undefined ? [method!] : [method!, argument])
      const answer = phone.answers[method!]
      return Promise.resolve(typeof answer === 'function' ? answer(argument) : answer).then(value => ({
        value,
      }))
    },
  },
  Preferences: {
    configure: () => undefined,
    get: ({ key }) => ({ value: phone.preferences.get(key!) ?? null }),
    set: ({ key, value }) => phone.preferences.set(key!, value!),
    clear: () => phone.preferences.clear(),
  },
  Device: { getInfo: () => ({ manufacturer: 'Sandbox' }) },
  Printer: {
    switchBluetoothOn: () => phone.printer.plugin.switchBluetoothOn(),
    isConnected: () => phone.printer.plugin.isConnected(),
    connect: options => phone.printer.plugin.connect(options as { address: string }),
    write: options => phone.printer.plugin.write(options as { base64: string }),
  },
  SecureStoragePlugin: {
    get: ({ key }) => ({ value: secret(key!) }),
    set: ({ key, value }) => phone.secrets.set(key!, value!),
    remove: ({ key }) => secret(key!) && phone.secrets.delete(key!),
  },
}

function secret(key: string) {
  const value = phone.secrets.get(key)
  if (value === undefined) throw new Error('Item with given key does not exist')
  return value
}

Object.assign(globalThis, {
  CapacitorCustomPlatform: { name: 'android' },
  Capacitor: {
    PluginHeaders: Object.entries(plugins).map(([name, methods]) => ({
      name,
      methods: Object.keys(methods).map(method => ({ name: method, rtype: 'promise' })),
    })),
    nativePromise: async (plugin: string, method: string, options: Record<string, string>) =>
      plugins[plugin]![method]!(options),
  },
})
