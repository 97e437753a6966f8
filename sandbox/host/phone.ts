import bridge from '@capacitor/android/capacitor/src/main/assets/native-bridge.js?raw'

/** A plugin's native methods by name. */
export type Plugin = Record<string, (options: never) => unknown>

/** The window of the page in the phone. */
export type WebView = Window & typeof globalThis

/** A call of a plugin's method, as Capacitor's bridge sends it. */
interface Call {
  callbackId: string
  pluginId: string
  methodName: string
  options: Record<string, string>
}

/**
 * Simulates the phone's native side for Capacitor's own bridge in the page. As on a phone, messages are text
 * and the plugins' methods run one after the other, but a method that returns a promise doesn't hold up
 * others.
 */
export class Phone {
  /** The port to the page that is open in the phone. */
  #page: MessagePort | undefined
  /** The events that this page listens to, by the id of the call that added the listener. */
  readonly #listeners = new Map<string, string>()
  #retained: { event: string; data: unknown }[] = []

  constructor(private readonly plugins: Record<string, Plugin>) {}

  /** Connects a page with the phone. Must be called before the page's own scripts run. */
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

  /** Disconnects the page that has closed, and drops the events that it hasn't received. */
  stop() {
    this.#page = undefined
    this.#listeners.clear()
    this.#retained = []
  }

  /** Sends an event such as `App.backButton`. A retained event waits until the page listens to it. */
  emit(event: string, data: unknown, isRetained = false) {
    const listeners = [...this.#listeners].filter(([, heard]) => heard === event)
    if (listeners.length === 0 && isRetained) this.#retained.push({ event, data })
    for (const [callbackId] of listeners) answer(this.#page!, { callbackId, save: true, success: true, data })
  }

  async #take({ callbackId, pluginId, methodName, options }: Call, page: MessagePort) {
    // A page that has closed can't add listeners any more. Its other calls are still carried out.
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

/** Returns the list in which Capacitor finds the plugins and methods that a page can call. */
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
