import { computed, signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { HostToken } from '../../../common/api/host_token'
import { askBeforeLeaving } from '../../../common/ui/form/ask_before_leaving'
import { OneChange } from '../../../common/ui/one_change'
import { onForeground } from '../../../platform/foreground'
import type { Picture } from '../../../platform/pictures'
import { CurrentCheck } from '../check/current_check'
import type { Side } from '../check/identity_check'
import type { Card, CardReply } from '../check/identity_replies'
import { Messages } from '../check/messages'
import { Notices } from '../check/notices'
import { EventLogger, EventParams } from '../parts/event_logger'
import { hotlineInBengali, verificationFailed } from '../parts/hotline'
import { Loadings } from '../parts/loadings'
import type { CheckOutcome } from '../screens'
import { showDuplicateDialog } from './duplicate_dialog'

const screenName = 'ScreenNidBothSidePreview'

const unreadable = `দুঃখিত, স্বয়ংক্রিয় পদ্ধতিতে আপনার জাতীয় পরিচয়পত্র যাচাই করা যায়নি। পুনরায় চেষ্টা করুন অথবা সাহায্য নিতে ${hotlineInBengali} এ ডায়াল করুন।`

const ends = { success: 'SUCCESS', pending: 'PENDING', failed: 'FAILED' } as const

/**
 * The state of the check's first page, with the photos of both sides. It stays open until the whole check has
 * ended.
 */
export class CardPhotosState {
  /** The photos that are shown and sent. */
  readonly photos = { FRONT: signal<Picture>(), BACK: signal<Picture>() }
  readonly canContinue = computed(() => !this.#missingSide())
  /** The error above the photos. Undefined again from the next attempt on. */
  readonly error = signal<string>()
  readonly dispose: () => void
  readonly #capturing = new OneChange({
    hidesProgress: true,
    onFailure: error => {
      console.error(error)
      Notices.error(Messages.unableToVerify)
    },
  })

  constructor(private readonly page: Handle<CheckOutcome>) {
    EventLogger.lastScreenName = 'HomeLandingActivity'
    askBeforeLeaving(page, this, this.#goBack)
    this.#appear()
    // Sends the page's event again whenever the module becomes visible, even while a later page is on top.
    this.dispose = onForeground(() => this.#appear())
  }

  /** True if there are photos, which would be lost by leaving. */
  get isTouched() {
    return Boolean(this.photos.FRONT.peek() || this.photos.BACK.peek())
  }

  #appear() {
    EventLogger.currentScreenName = screenName
    EventLogger.log('view_nid_picture_upload')
  }

  /** Photographs one side, then the other if it is missing. Ignored while another photo is being taken. */
  captureImage = async (side: Side): Promise<void> => {
    await this.#capturing.run(() => this.#capture(side))
  }

  async #capture(side: Side): Promise<void> {
    EventLogger.log(side === 'FRONT' ? 'select_front_nid' : 'select_back_nid')
    const token = (await HostToken.get()) ?? ''
    if (!this.page.isOpen) return
    const check = CurrentCheck.begin(token)
    const photo = await check.takePhoto(side)
    if (!photo) return
    const result = await openScreen('ScreenNidPreview', { side, photo }).result
    if (result === 'retake') return this.#capture(side)
    this.photos[side].value = photo
    const next = this.#missingSide()
    if (result === 'validate' && next && check.hasCamera) return this.#capture(next)
  }

  goOn = async (): Promise<void> => {
    if (!this.canContinue.peek()) return
    EventLogger.log('select_continue')
    this.error.value = undefined
    const reply = await this.#readCard()
    if (!reply) this.#showError(unreadable)
    else if (reply.data && reply.code === 200) await this.#viewNidData(reply.data)
    else if (reply.code === 409) this.#showDuplicate(reply)
    else this.#showError(reply.message || Messages.unableToVerify)
  }

  async #readCard(): Promise<CardReply | undefined> {
    const waiting = Loadings.showNidLoading()
    try {
      const { FRONT: front, BACK: back } = this.photos
      return await CurrentCheck.get()?.readPhotos({ front: front.value, back: back.value }, waiting)
    } catch (error) {
      console.error(error)
      return undefined
    } finally {
      waiting.close()
    }
  }

  #showDuplicate({ error_message: error }: CardReply) {
    EventLogger.log('receive_error', { [EventParams.errorMessage]: 'duplicate' })
    if (error) this.error.value = error.title || verificationFailed
    showDuplicateDialog(error)
  }

  #showError(message: string) {
    Notices.error(message)
    this.error.value = message
    EventLogger.log('receive_error', { [EventParams.errorMessage]: message })
  }

  /** Shows the card's data. Without a result the owner has gone back, and the photos stay as they are. */
  async #viewNidData(nid: Card) {
    const result = await openScreen('ScreenVerifyNid', { nid }).result
    if (result === 'retry') this.#beginAgain()
    else if (result) this.#leave(ends[result])
  }

  #beginAgain() {
    this.photos.FRONT.value = undefined
    this.photos.BACK.value = undefined
    this.error.value = undefined
  }

  #goBack = () => {
    EventLogger.log('select_back')
    EventLogger.lastScreenName = screenName
    this.#leave('CANCELLED')
  }

  #leave(status: CheckOutcome) {
    CurrentCheck.end()
    this.page.close(status)
  }

  #missingSide(): Side | undefined {
    if (!this.photos.FRONT.value) return 'FRONT'
    return this.photos.BACK.value ? undefined : 'BACK'
  }
}
