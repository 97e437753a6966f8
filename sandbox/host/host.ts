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

/** The host app, as `window.host` offers it to people at the console and to tests. */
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

  /** The owner's access token; the module brings a new one after a renewal. */
  token = makeToken(3600)
  /** By message name: a value or a function of the argument. Null: answered with nothing. */
  readonly answers: Answers = { ...workingAnswers(this, this.#camera), ...this.#faceCapture.answers }
  /** Every message from the module, oldest first. */
  readonly log: LoggedMessage[] = []
  /** How often the module closed itself. */
  closed = 0
  /** What they received. */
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

  /** Grows with each thing that a person beside the phone may want to see. */
  readonly news = signal(0)
  /** The native halves of what the module calls. */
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
        // As on a phone, it may still be telling what led to its end.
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

  /** Calls a method of the module, which is started when it doesn't run. Gives its answer. */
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

  /** The phone's back key. */
  back = () => this.phone.emit('App.backButton', { canGoBack: false })

  /** How far the phone's network reaches. */
  get line() {
    return this.#network.line
  }

  set line(line: Line) {
    this.#network.line = line
    this.phone.emit('Network.networkStatusChange', this.#network.status)
  }

  /** Shows a page in the phone; does nothing when one is on show. */
  open(address: string) {
    if (this.#frame) return
    // A frame of its own each time: a change of address would add to the browser's history.
    this.#frame = document.createElement('iframe')
    this.#frame.title = 'Ledgrin'
    this.#frame.src = address
    this.screen.append(this.#frame)
    this.news.value += 1
  }

  /** Back to the host's own screen. The page that is left may live on for some milliseconds, unseen. */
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

  /** A screen of the host's own that the module has asked for, while that is news. */
  readonly announced = signal<string | undefined>(undefined)
  #announcement: ReturnType<typeof setTimeout> | undefined

  announce(screen: string) {
    this.announced.value = screen
    clearTimeout(this.#announcement)
    this.#announcement = setTimeout(() => {
      this.announced.value = undefined
    }, 2500)
  }

  /** Called by the page in the phone before its own scripts run. */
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
