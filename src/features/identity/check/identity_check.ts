import { askForMicrophone } from '../../../platform/camera'
import type { Picture } from '../../../platform/pictures'
import type { EkycConfig } from './ekyc_config'
import { FaceCapture } from './face_capture'
import { type CardHolder, type CardReply, type FaceReply, getStatus } from './identity_replies'
import { IdentityService, type OcrImages, type Waiting } from './identity_service'
import { Messages } from './messages'
import { Notices } from './notices'
import { cropCardPhoto, photographCard, pickCardPhoto } from './photo/take_card_photo'
import { isLiveFace, readSelfie, type Selfie } from './selfie'

export type Side = 'FRONT' | 'BACK'

/** One identity check, from the photos of the card to the verified face. It lies in memory only. */
export class IdentityCheck {
  /** Whether the next photo can be taken without a tap of the owner. */
  hasCamera = true
  #images: Partial<OcrImages> = {}
  #ocrData: CardReply | undefined
  #selfie: Selfie | undefined
  #submissionData: FaceReply | undefined
  #config!: EkycConfig

  /** From now on this token and address are in force, on both sides of the channel. */
  initController(config: EkycConfig) {
    this.#config = config
    FaceCapture.setMethodHandler(config.logEvent)
    FaceCapture.sendData('storeJwt', config.token)
    FaceCapture.sendData('baseUrl', config.baseUrl)
    FaceCapture.sendData('livelinessEndpoint', 'v1/ekyc/get-liveliness-credentials')
  }

  /** A cropped photo of the card; nothing when the owner took none. It isn't kept here. */
  async takePhoto(side: Side): Promise<Picture | undefined> {
    try {
      const photo = await this.#photograph(side)
      if (!photo) return undefined
      this.#config.logEvent('startCropping')
      const bytes = await cropCardPhoto(photo)
      this.#config.logEvent(bytes ? 'cropSucceed' : 'cropCancelled')
      return bytes && { path: '', name: side === 'FRONT' ? 'front.jpg' : 'back.jpg', bytes }
    } catch (error) {
      console.error(error)
      return undefined
    }
  }

  async #photograph(side: Side): Promise<Blob | undefined> {
    const shot = this.hasCamera ? await photographCard(side) : 'missing'
    if (shot === 'refused') Notices.error(Messages.permissionFailedMsg)
    this.hasCamera = shot !== 'missing'
    if (shot === 'missing') return pickCardPhoto()
    return shot === 'refused' ? undefined : shot
  }

  /** Lets the service read the card. */
  async readPhotos(images: Partial<OcrImages>, waiting: Waiting): Promise<CardReply> {
    this.#images = images
    const { front, back } = images
    if (!front || !back) return { ...refusal(this.#missingPhoto()!), code: 400, error_message: undefined }
    this.#ocrData = await new IdentityService(this.#config, waiting).readCard({ front, back })
    return this.#ocrData
  }

  /** The registered data of the card's holder, or else what was read from his card. */
  async getHolder(waiting: Waiting): Promise<CardHolder | undefined> {
    const reply = await new IdentityService(this.#config, waiting).getHolder(this.#ocrData?.data?.nid_no)
    return reply.data ?? this.#cardData()
  }

  /** The phone's own face capture, which needs the microphone too. */
  async captureFace(): Promise<Selfie> {
    const { logEvent } = this.#config
    logEvent('startLiveliness')
    if ((await askForMicrophone()) === 'refused') {
      logEvent('permissionDenied')
      logEvent('livelinessCancelled')
      return readSelfie(undefined)
    }
    this.#selfie = readSelfie(await FaceCapture.getData())
    return this.#selfie
  }

  /** The selfie as an address that a page can show. */
  getImage(): string | undefined {
    return this.#selfie && `data:image/jpeg;base64,${this.#selfie.data.slice(selfieHeader.length)}`
  }

  /** Compares the selfie with the card's holder. Without all that it takes nothing is sent, and the check is pending. */
  async submit(waiting: Waiting): Promise<FaceReply> {
    const card = this.#ocrData?.data
    const missingPhoto = this.#missingPhoto()
    if (missingPhoto) return refusal(missingPhoto)
    if (!card) return refusal(Messages.nidVerificationPending)
    if (!this.#selfie || !isLiveFace(this.#selfie)) return refusal(Messages.faceVerificationPending)
    this.#config.logEvent('receive_error')
    if (!card.dob || !card.nid_no) throw new Error('the card was read without its number or birth date')
    const service = new IdentityService(this.#config, waiting)
    this.#submissionData = await service.faceVerification(card.dob, card.nid_no, this.#selfie.data)
    return this.#submissionData
  }

  /** Whether nothing is left to try again. */
  isOver() {
    return !this.#submissionData || getStatus(this.#submissionData) !== 'FAILED'
  }

  #missingPhoto(): string | undefined {
    if (!this.#images.front) return Messages.nidFrontImageNotFound
    return this.#images.back ? undefined : Messages.nidBackImageNotFound
  }

  #cardData(): CardHolder | undefined {
    const card = this.#ocrData?.data
    return (
      this.#ocrData && {
        nid_no: card?.nid_no,
        dob: card?.dob,
        name_bn: card?.applicant_name_ben,
        name_en: card?.applicant_name_eng,
        father_name: card?.father_name,
        mother_name: card?.mother_name,
        permanent_address: card?.address,
      }
    )
  }
}

const selfieHeader = 'data:image/jpeg;base64,'

function refusal(message: string) {
  return { code: 500, message, data: undefined }
}
