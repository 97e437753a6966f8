import { signal } from '@preact/signals'
import { Camera } from '../devices/camera'
import { Dialler } from '../devices/dialler'
import { FaceCapture } from '../devices/face_capture'
import { Files } from '../devices/files'
import { MediaDevices } from '../devices/media_devices'
import { type Line, Network } from '../devices/network'
import { Printer } from '../devices/printer'
import { ShareSheet } from '../devices/share_sheet'
import { makeToken } from '../token'
import { type Answers, workingAnswers } from './answers'
import { Phone, type WebView } from './phone'
import { type Clipboard, devicePlugins } from './plugins'

export interface LoggedMessage {
  method: string
  argument?: unknown
}

interface WaitingCall {
  settle(value: unknown): void
  fail(error: Error): void
}

/** Simulates the host app. Tests and the browser's console use it as `window.host`. */
export class Host {
  readonly #files = new Files()
  readonly #camera = new Camera()
  readonly #clipboard: Clipboard = { value: '' }
  readonly #shareSheet = new ShareSheet(this.#files)
  readonly #dialler = new Dialler()
  readonly #printer = new Printer()
  readonly #network = new Network(() => {
    this.news.value += 1
  })
  readonly #media = new MediaDevices()
  readonly #faceCapture = new FaceCapture(this.#media, (method, argument) =>
    this.#callOn('ekyc_plugin', method, argument),
  )

  /** The owner's access token. The module replaces it after a renewal. */
  token = makeToken(3600)
  /** The host's answers by message name. */
  readonly answers: Answers = { ...workingAnswers(this, this.#camera), ...this.#faceCapture.answers }
  /** Every message from the module, oldest first. */
  readonly log: LoggedMessage[] = []
  /** How often the module closed itself. */
  closed = 0
  /** The phone's devices, with what they received from the module. */
  readonly devices = {
    camera: this.#camera.taken,
    shareSheet: this.#shareSheet.shared,
    dialler: this.#dialler.opened,
    downloads: this.#files.downloads,
    storage: this.#files,
    clipboard: this.#clipboard,
    printer: this.#printer,
    media: this.#media,
  }

  /** Changes whenever the panels beside the phone may have something new to show. */
  readonly news = signal(0)
  /** The native methods of the plugins that the module calls. */
  readonly plugins = {
    ...devicePlugins(this.#files, this.#printer, this.#clipboard),
    Network: this.#network.plugin,
    CapacitorHttp: this.#network.http,
    Printer: this.#printer.plugin,
    Share: this.#shareSheet.plugin,
    AppLauncher: this.#dialler.plugin,
    MethodChannel: {
      invokeMethod: (message: LoggedMessage) => this.#answer(message),
      answer: (reply: { id: number; value?: unknown; error?: string }) => this.#settle(reply),
      closeModule: () => {
        this.closed += 1
        // As on a real phone, the module can still send messages for a moment.
        this.leave(100)
      },
    },
  }
  readonly phone = new Phone(this.plugins)
  readonly #calls = new Map<number, WaitingCall>()
  #frame: HTMLIFrameElement | undefined
  #lastCall = 0

  /** `screen` is the element that shows the module's frame. */
  constructor(private readonly screen: HTMLElement) {}

  /** Calls a method of the module and resolves with its answer. Starts the module if it isn't running. */
  call(method: string, argument?: unknown): Promise<unknown> {
    this.open('/module/')
    return this.#callOn('main_channel', method, argument)
  }

  #callOn(channel: string, method: string, argument?: unknown): Promise<unknown> {
    this.#lastCall += 1
    const id = this.#lastCall
    const answer = new Promise((settle, fail) => this.#calls.set(id, { settle, fail }))
    this.phone.emit('MethodChannel.methodCall', { channel, id, method, argument }, true)
    return answer
  }

  /** Presses the phone's back key. */
  back = () => this.phone.emit('App.backButton', { canGoBack: false })

  /** The state of the phone's network. */
  get line() {
    return this.#network.line
  }

  set line(line: Line) {
    this.#network.line = line
    this.phone.emit('Network.networkStatusChange', this.#network.status)
  }

  /** Opens a page in the phone. Does nothing if a page is open already. */
  open(address: string) {
    if (this.#frame) return
    // A new frame each time: changing the address of a frame would add an entry to the browser's history.
    this.#frame = document.createElement('iframe')
    this.#frame.title = 'Ledgrin'
    this.#frame.src = address
    this.screen.append(this.#frame)
    this.news.value += 1
  }

  /** Returns to the host's home screen. The page runs on for `moment` milliseconds, but is hidden. */
  leave(moment = 0) {
    const frame = this.#frame
    if (frame) frame.hidden = true
    setTimeout(() => frame?.remove(), moment)
    this.#frame = undefined
    this.phone.stop()
    for (const call of this.#calls.values()) call.settle(undefined)
    this.#calls.clear()
    this.news.value += 1
  }

  /** The host's screen that the module has just asked for. Undefined again after a few seconds. */
  readonly announced = signal<string | undefined>(undefined)
  #announcement: ReturnType<typeof setTimeout> | undefined

  announce(screen: string) {
    this.announced.value = screen
    clearTimeout(this.#announcement)
    this.#announcement = setTimeout(() => {
      this.announced.value = undefined
    }, 2500)
  }

  /** Connects a page with the phone. The page calls this before its own scripts run. */
  start = (view: WebView) => {
    this.#network.start(view)
    this.phone.start(view)
    this.#media.start(view)
  }

  async #answer({ method, argument }: LoggedMessage) {
    this.log.push(argument === undefined ? { method } : { method, argument })
    this.news.value += 1
    if (!Object.hasOwn(this.answers, method)) throw new Error(`The host knows no message "${method}"`)
    const answer = this.answers[method]
    return { value: await (typeof answer === 'function' ? answer(argument) : answer) }
  }

  #settle({ id, value, error }: { id: number; value?: unknown; error?: string }) {
    const call = this.#calls.get(id)
    this.#calls.delete(id)
    if (error === undefined) call?.settle(value)
    else call?.fail(new Error(error))
  }
}
