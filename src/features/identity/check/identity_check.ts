import { askForMicrophone } from '../../../platform/camera'
import type { Picture } from '../../../platform/pictures'
import { EventLogger } from '../parts/event_logger'
import { FaceCapture } from './face_capture'
import { type CardHolder, type CardReply, type FaceReply, getStatus } from './identity_replies'
import { IdentityService, type OcrImages, type ProgressHandle } from './identity_service'
import { Messages } from './messages'
import { Notices } from './notices'
import { cropCardPhoto, photographCard, pickCardPhoto } from './photo/take_card_photo'
import { isLiveFace, readSelfie, type Selfie } from './selfie'

export type Side = 'FRONT' | 'BACK'

/** One identity check, from the photos of the card to the verified face. It is only kept in memory. */
export class IdentityCheck {
  /** False if the web view has no usable camera. Each photo is then picked from a file, which needs a tap. */
  hasCamera = true
  #images: Partial<OcrImages> = {}
  #reading: CardReply | undefined
  #selfie: Selfie | undefined
  #outcome: FaceReply | undefined

  /** Takes and crops a photo, but doesn't keep it. Resolves with undefined if the owner takes none. */
  async takePhoto(side: Side): Promise<Picture | undefined> {
    try {
      const photo = await this.#photograph(side)
      if (!photo) return undefined
      EventLogger.log('startCropping')
      const bytes = await cropCardPhoto(photo)
      EventLogger.log(bytes ? 'cropSucceed' : 'cropCancelled')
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

  /** Has the service read the card. */
  async readPhotos(images: Partial<OcrImages>, waiting: ProgressHandle): Promise<CardReply> {
    this.#images = images
    const { front, back } = images
    if (!front || !back) return { ...refusal(this.#missingPhoto()!), code: 400, error_message: undefined }
    this.#reading = await new IdentityService(waiting).readCard({ front, back })
    return this.#reading
  }

  /** Resolves with the holder's registered data or, if there is none, with the data read from the card. */
  async getHolder(waiting: ProgressHandle): Promise<CardHolder | undefined> {
    const reply = await new IdentityService(waiting).getHolder(this.#reading?.data?.nid_no)
    return reply.data ?? this.#cardData()
  }

  /** Starts the host's face capture, which needs the microphone too. */
  async captureFace(): Promise<Selfie> {
    EventLogger.log('startLiveliness')
    if ((await askForMicrophone()) === 'refused') {
      EventLogger.log('permissionDenied')
      EventLogger.log('livelinessCancelled')
      return readSelfie(undefined)
    }
    this.#selfie = readSelfie(await FaceCapture.capture())
    return this.#selfie
  }

  /** Returns the selfie as a `data:` address. */
  selfieAddress(): string | undefined {
    return this.#selfie && `data:image/jpeg;base64,${this.#selfie.data.slice(selfieHeader.length)}`
  }

  /** Compares the selfie with the card's holder. Sends nothing and returns a refusal if a step is missing. */
  async submit(waiting: ProgressHandle): Promise<FaceReply> {
    const card = this.#reading?.data
    const missingPhoto = this.#missingPhoto()
    if (missingPhoto) return refusal(missingPhoto)
    if (!card) return refusal(Messages.nidVerificationPending)
    if (!this.#selfie || !isLiveFace(this.#selfie)) return refusal(Messages.faceVerificationPending)
    // Not an error: the analytics services use this event for a selfie that is being sent.
    EventLogger.log('receive_error')
    if (!card.dob || !card.nid_no) throw new Error('the card was read without its number or birth date')
    const service = new IdentityService(waiting)
    this.#outcome = await service.faceVerification(card.dob, card.nid_no, this.#selfie.data)
    return this.#outcome
  }

  /** Returns false if the last submission has failed and can be tried again. */
  isOver() {
    return !this.#outcome || getStatus(this.#outcome) !== 'FAILED'
  }

  #missingPhoto(): string | undefined {
    if (!this.#images.front) return Messages.nidFrontImageNotFound
    return this.#images.back ? undefined : Messages.nidBackImageNotFound
  }

  #cardData(): CardHolder | undefined {
    const card = this.#reading?.data
    return (
      this.#reading && {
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
