import bridge from '@capacitor/android/capacitor/src/main/assets/native-bridge.js?raw'

/** A plugin's methods by name, as its native half offers them. */
export type Plugin = Record<string, (options: never) => unknown>

/** The window of the page in the phone. */
export type WebView = Window & typeof globalThis

/** A call of a plugin, as the framework's bridge posts it. */
interface Call {
  callbackId: string
  pluginId: string
  methodName: string
  options: Record<string, string>
}

/**
 * Plays the native side of the phone for the framework's own bridge in the page. As on a phone only texts cross, and the
 * plugins' methods run one after the other. One that gives a promise answers from a thread of its own: it holds up no
 * other.
 */
export class Phone {
  /** Our end of the line to the page that is on show. */
  #page: MessagePort | undefined
  /** What that page listens to, by the number of the call that began it. */
  readonly #listeners = new Map<string, string>()
  #retained: { event: string; data: unknown }[] = []

  constructor(private readonly plugins: Record<string, Plugin>) {}

  /** Called by the page in the web view before its own scripts run. */
  start(view: WebView) {
    const { port1, port2 } = new MessageChannel()
    port2.onmessage = ({ data }) => this.#take(JSON.parse(data), port2)
    this.#page = port2
    this.#listeners.clear()
    Object.assign(view, {
      androidBridge: port1,
      WEBVIEW_SERVER_URL: view.location.origin,
      CapacitorNativeConfig: { cookiesEnabled: false, httpEnabled: true },
      Capacitor: { Plugins: {}, PluginHeaders: pluginHeaders(this.plugins) },
    })
    view.eval(bridge)
  }

  /** The page has gone, and with it all that was meant for it. */
  stop() {
    this.#page = undefined
    this.#listeners.clear()
    this.#retained = []
  }

  /** `event` is the plugin's name and the event's: `App.backButton`. A retained one waits for its first listener. */
  emit(event: string, data: unknown, isRetained = false) {
    const listeners = [...this.#listeners].filter(([, heard]) => heard === event)
    if (listeners.length === 0 && isRetained) this.#retained.push({ event, data })
    for (const [callbackId] of listeners) answer(this.#page!, { callbackId, save: true, success: true, data })
  }

  async #take({ callbackId, pluginId, methodName, options }: Call, page: MessagePort) {
    // A page that has gone meanwhile hears nothing any more; what else it has asked for is done.
    if (methodName === 'addListener') {
      if (page === this.#page) this.#listen(callbackId, `${pluginId}.${options.eventName}`)
    } else if (methodName === 'removeListener') {
      this.#listeners.delete(options.callbackId!)
    } else {
      try {
        const data = await this.plugins[pluginId]![methodName]!(options as never)
        answer(page, { callbackId, success: true, data })
      } catch (error) {
        const message = error instanceof Error ? error.message : String(error)
        answer(page, { callbackId, success: false, error: { message } })
      }
    }
  }

  #listen(callbackId: string, event: string) {
    this.#listeners.set(callbackId, event)
    const missed = this.#retained.filter(retained => retained.event === event)
    this.#retained = this.#retained.filter(retained => retained.event !== event)
    for (const { data } of missed) this.emit(event, data)
  }
}

/** By these the framework knows what its page may call. */
export function pluginHeaders(plugins: Record<string, Plugin>) {
  return Object.entries(plugins).map(([name, plugin]) => ({
    name,
    methods: [
      ...Object.keys(plugin).map(method => ({ name: method, rtype: 'promise' })),
      { name: 'addListener' },
      { name: 'removeListener' },
    ],
  }))
}

function answer(page: MessagePort, reply: object) {
  page.postMessage(JSON.stringify(reply))
}
