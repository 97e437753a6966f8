import { askForMicrophone } from '../../../platform/camera'
import type { Picture } from '../../../platform/pictures'
import { ApiService, type OcrImages, type Waiting } from './api_service'
import type { EkycConfig } from './ekyc_config'
import { EkycDialogs } from './ekyc_dialogs'
import { getStatus, type NIDData, type NIDOcrData, type SubmissionData } from './ekyc_replies'
import { EkycString } from './ekyc_string'
import { MethodChannelController } from './method_channel_controller'
import { cropCardPhoto, photographCard, pickCardPhoto } from './photo/take_card_photo'
import { isLiveFace, readSelfieModel, type SelfieModel } from './selfie_model'

export type Side = 'FRONT' | 'BACK'

/** One identity check, from the photos of the card to the verified face. It lies in memory only. */
export class EkycController {
  /** Whether the next photo can be taken without a tap of the owner. */
  hasCamera = true
  #images: Partial<OcrImages> = {}
  #ocrData: NIDOcrData | undefined
  #selfie: SelfieModel | undefined
  #submissionData: SubmissionData | undefined
  #config!: EkycConfig

  /** From now on this token and address are in force, on both sides of the channel. */
  initController(config: EkycConfig) {
    this.#config = config
    MethodChannelController.setMethodHandler(config.logEvent)
    MethodChannelController.sendData('storeJwt', config.token)
    MethodChannelController.sendData('baseUrl', config.baseUrl)
    MethodChannelController.sendData('livelinessEndpoint', 'v1/ekyc/get-liveliness-credentials')
  }

  /** A cropped photo of the card; nothing when the owner took none. It isn't kept here. */
  async takeNidPhoto(side: Side): Promise<Picture | undefined> {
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
    if (shot === 'refused') EkycDialogs.error(EkycString.permissionFailedMsg)
    this.hasCamera = shot !== 'missing'
    if (shot === 'missing') return pickCardPhoto()
    return shot === 'refused' ? undefined : shot
  }

  /** Lets the service read the card. */
  async startOCR(images: Partial<OcrImages>, waiting: Waiting): Promise<NIDOcrData> {
    this.#images = images
    const { front, back } = images
    if (!front || !back) return { ...refusal(this.#missingPhoto()!), code: 400, error_message: undefined }
    this.#ocrData = await new ApiService(this.#config, waiting).getNidOcrData({ front, back })
    return this.#ocrData
  }

  /** The registered data of the card's holder, or else what was read from his card. */
  async getNidECData(waiting: Waiting): Promise<NIDData | undefined> {
    const reply = await new ApiService(this.#config, waiting).getNidData(this.#ocrData?.data?.nid_no)
    return reply.data ?? this.#cardData()
  }

  /** The phone's own face capture, which needs the microphone too. */
  async getLivelinessData(): Promise<SelfieModel> {
    const { logEvent } = this.#config
    logEvent('startLiveliness')
    if ((await askForMicrophone()) === 'refused') {
      logEvent('permissionDenied')
      logEvent('livelinessCancelled')
      return readSelfieModel(undefined)
    }
    this.#selfie = readSelfieModel(await MethodChannelController.getData())
    return this.#selfie
  }

  /** The selfie as an address that a page can show. */
  getImage(): string | undefined {
    return this.#selfie && `data:image/jpeg;base64,${this.#selfie.data.slice(selfieHeader.length)}`
  }

  /** Compares the selfie with the card's holder. Without all that it takes nothing is sent, and the check is pending. */
  async submitData(waiting: Waiting): Promise<SubmissionData> {
    const card = this.#ocrData?.data
    const missingPhoto = this.#missingPhoto()
    if (missingPhoto) return refusal(missingPhoto)
    if (!card) return refusal(EkycString.nidVerificationPending)
    if (!this.#selfie || !isLiveFace(this.#selfie)) return refusal(EkycString.faceVerificationPending)
    this.#config.logEvent('receive_error')
    if (!card.dob || !card.nid_no) throw new Error('the card was read without its number or birth date')
    const service = new ApiService(this.#config, waiting)
    this.#submissionData = await service.faceVerification(card.dob, card.nid_no, this.#selfie.data)
    return this.#submissionData
  }

  /** Whether nothing is left to try again. */
  hasEkycCompleted() {
    return !this.#submissionData || getStatus(this.#submissionData) !== 'FAILED'
  }

  #missingPhoto(): string | undefined {
    if (!this.#images.front) return EkycString.nidFrontImageNotFound
    return this.#images.back ? undefined : EkycString.nidBackImageNotFound
  }

  #cardData(): NIDData | undefined {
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
