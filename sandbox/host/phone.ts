/** A plugin's methods by name, as its native half offers them. */
export type Plugin = Record<string, (options: never) => unknown>

interface Listener {
  id: string
  event: string
  callback: (data: unknown) => void
}

/** The window of the page in the phone, with the two names by which its framework knows a phone. */
export type WebView = Window & typeof globalThis & { androidBridge?: object; Capacitor?: object }

/**
 * Plays the native side of the phone for the page in its web view: every call of a plugin arrives here, and
 * events go back. What crosses is copied as JSON, as on a phone.
 */
export class Phone {
  #view: WebView | undefined
  #listeners: Listener[] = []
  #retained: { event: string; data: unknown }[] = []
  #lastId = 0

  constructor(
    private readonly plugins: Record<string, Plugin>,
    private readonly fileAddress: (path: string) => string,
  ) {}

  /** Called by the page in the web view before its own scripts run. */
  start = (view: WebView) => {
    this.#view = view
    view.androidBridge = {}
    view.Capacitor = {
      PluginHeaders: Object.entries(this.plugins).map(([name, plugin]) => ({
        name,
        methods: [
          ...Object.keys(plugin).map(method => ({ name: method, rtype: 'promise' })),
          { name: 'addListener', rtype: 'callback' },
          { name: 'removeListener', rtype: 'promise' },
          { name: 'removeAllListeners', rtype: 'promise' },
        ],
      })),
      nativePromise: (plugin: string, method: string, options: unknown) =>
        this.#call(view, plugin, method, options),
      nativeCallback: async (
        plugin: string,
        _method: string,
        { eventName }: { eventName: string },
        callback: Listener['callback'],
      ) => this.#listen(`${plugin}.${eventName}`, callback),
      convertFileSrc: this.fileAddress,
    }
  }

  /** The page has gone, and with it all that it listened to. */
  stop() {
    this.#view = undefined
    this.#listeners = []
    this.#retained = []
  }

  /** `event` is the plugin's name and the event's: `App.backButton`. A retained one waits for its first listener. */
  emit(event: string, data: unknown, isRetained = false) {
    const listeners = this.#listeners.filter(listener => listener.event === event)
    if (listeners.length === 0 && isRetained) this.#retained.push({ event, data })
    for (const listener of listeners) listener.callback(this.#copy(data))
  }

  #listen(event: string, callback: Listener['callback']) {
    this.#lastId += 1
    const id = String(this.#lastId)
    this.#listeners.push({ id, event, callback })
    const missed = this.#retained.filter(retained => retained.event === event)
    this.#retained = this.#retained.filter(retained => retained.event !== event)
    for (const { data } of missed) this.emit(event, data)
    return id
  }

  async #call(view: WebView, plugin: string, method: string, options: unknown): Promise<unknown> {
    if (method === 'removeListener') {
      const { callbackId } = options as { callbackId: string }
      this.#listeners = this.#listeners.filter(listener => listener.id !== callbackId)
      return undefined
    }
    if (method === 'removeAllListeners') {
      this.#listeners = this.#listeners.filter(listener => !listener.event.startsWith(`${plugin}.`))
      return undefined
    }
    try {
      const given = JSON.parse(JSON.stringify(options ?? {})) as never
      return this.#copy(await this.plugins[plugin]![method]!(given))
    } catch (error) {
      throw new view.Error(error instanceof Error ? error.message : String(error))
    }
  }

  /** Made in the page's own world: its objects, its arrays. */
  #copy(data: unknown): unknown {
    return data === undefined ? undefined : this.#view?.JSON.parse(JSON.stringify(data))
  }
}
