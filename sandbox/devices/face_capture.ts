import type { MediaDevices } from './media_devices'
import { proxyUrl } from './network'

type Report = (method: string, argument?: string) => unknown

/** Simulates the native part of the identity check. Answers the messages on the channel "ekyc_plugin". */
export class FaceCapture {
  #token = ''
  #baseUrl = ''
  #credentials = ''

  constructor(
    private readonly media: MediaDevices,
    /** Calls a method of the module on the same channel. */
    private readonly report: Report,
  ) {}

  readonly answers = {
    storeJwt: (token: string) => {
      this.#token = token
    },
    baseUrl: (address: string) => {
      this.#baseUrl = address
    },
    livelinessEndpoint: (path: string) => {
      this.#credentials = path
    },
    startFaceVerification: () => this.#capture(),
  }

  async #capture(): Promise<string> {
    if (this.media.isInUse) return 'Failed: the camera is in use'
    const credentials = await fetch(proxyUrl(this.#baseUrl + this.#credentials), {
      headers: { authorization: `Bearer ${this.#token}` },
    })
    if (!credentials.ok) {
      this.report('receive_error', `No credentials: ${credentials.status}`)
      return `Failed to begin: ${credentials.status}`
    }
    this.report('face_detected')
    return JSON.stringify({ status: 'success', message: 'A live face', data: await selfie() })
  }
}

async function selfie(): Promise<string> {
  const picture = new Image()
  picture.src = '/pictures/selfie.png'
  await picture.decode()
  const canvas = document.createElement('canvas')
  canvas.width = picture.naturalWidth
  canvas.height = picture.naturalHeight
  canvas.getContext('2d')!.drawImage(picture, 0, 0)
  return canvas.toDataURL('image/jpeg', 0.8)
}
