import type { WebView } from '../host/phone'

export const mediaAccess = ['works', 'refused', 'missing'] as const
export type MediaAccess = (typeof mediaAccess)[number]

/** Pictures of both sides of the identity card. The camera shows them alternately. */
const sights = ['id_front.png', 'id_back.png']

const denials = { refused: 'NotAllowedError', missing: 'NotFoundError' }

/** Replaces the web view's camera and microphone, so that the sandbox works without real ones. */
export class MediaDevices {
  camera: MediaAccess = 'works'
  microphone: MediaAccess = 'works'
  readonly #open = new Set<MediaStreamTrack>()
  #seen = 0

  /** True while a page uses the camera or the microphone. The native identity check can't start then. */
  get isInUse() {
    return [...this.#open].some(track => track.readyState === 'live')
  }

  /** Replaces `navigator.mediaDevices`. Must be called before the page's own scripts run. */
  start(view: WebView) {
    const getUserMedia = async ({ video, audio }: MediaStreamConstraints) => {
      const access = [video && this.camera, audio && this.microphone].find(
        given => given && given !== 'works',
      )
      if (access)
        throw new view.DOMException('Refused in the sandbox', denials[access as keyof typeof denials])
      const media = video ? await this.#film() : new AudioContext().createMediaStreamDestination().stream
      for (const track of media.getTracks()) this.#open.add(track)
      return media
    }
    Object.defineProperty(view.navigator, 'mediaDevices', { value: { getUserMedia } })
  }

  async #film(): Promise<MediaStream> {
    const picture = new Image()
    picture.src = `/pictures/${sights[this.#seen % sights.length]}`
    this.#seen += 1
    await picture.decode()
    const canvas = document.createElement('canvas')
    canvas.width = picture.naturalWidth
    canvas.height = picture.naturalHeight
    const film = canvas.captureStream()
    // A canvas only sends frames while it is drawn on.
    const timer = setInterval(() => {
      if (film.getVideoTracks()[0]?.readyState === 'live') canvas.getContext('2d')!.drawImage(picture, 0, 0)
      else clearInterval(timer)
    }, 100)
    return film
  }
}
