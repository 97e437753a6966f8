import { openScreen } from '../../app/open_screen'
import { type Handle, pageStack } from '../../app/page_stack'
import { Owner } from '../../common/host/owner'
import { PlatformConnection } from '../../common/host/platform_connection'
import { closeModule } from '../../platform/method_channel'
import { identityChecked, showFinished } from './finished_step/finished_step'
import { openInformation } from './gateway_details/gateway_links'
import { type PaymentStatus, readPaymentStatus } from './payment_status'

/** The first steps to digital payments. Each step asks the host how far the owner has come. */
export class PaymentJourney {
  #status: PaymentStatus | undefined

  constructor(private readonly connection = new PlatformConnection()) {}

  /**
   * Opens the first page once the status is known. Resolves with true when that page closes, even if other
   * pages are open above it, and with false if there is no status.
   */
  async start({ toBusinessProfile = false } = {}): Promise<boolean> {
    const status = await this.#askForStatus()
    if (!status) return false
    await openFirstPage(status, toBusinessProfile, this).result
    return true
  }

  /** Opens the next step for the owner's status. */
  setUp = async (): Promise<void> => {
    const status = await this.#askForStatus()
    if (status?.status === 'none') await this.checkIdentity()
    else if (status) openScreen(status.status === 'ekyc_completed' ? 'SurveyView' : 'ScreenPgwSelectionList')
  }

  /** Opens the identity check and, if it succeeds, the next step. The check itself shows other results. */
  async checkIdentity(): Promise<void> {
    const outcome = await openScreen('EkycJourney').result
    if (outcome === 'SUCCESS') showFinished(identityChecked)
  }

  /** Opens the information about the services. Reads the status first if its link isn't known yet. */
  openInformation = async () => {
    const asking = pageStack.top.peek()
    this.#status ??= await this.#readStatus()
    if (pageStack.top.peek() === asking) openInformation(this.#status?.info_link)
  }

  /**
   * Returns the status, and closes the module if there is none. Returns undefined, and leaves the module
   * open, if the owner has opened another page before the host answers.
   */
  async #askForStatus(): Promise<PaymentStatus | undefined> {
    const [owner, asking] = [Owner.current, pageStack.top.peek()]
    const status = await this.#readStatus()
    if (owner.hasSignedOut || pageStack.top.peek() !== asking) return undefined
    if (status) this.#status = status
    else await closeModule()
    return status
  }

  async #readStatus(): Promise<PaymentStatus | undefined> {
    const answer = await this.connection.getData('get_payment_setting_status')
    try {
      return readPaymentStatus(JSON.parse(String(answer)))
    } catch {
      return undefined
    }
  }
}

function openFirstPage(
  { status }: PaymentStatus,
  toBusinessProfile: boolean,
  journey: PaymentJourney,
): Handle {
  if (toBusinessProfile) {
    return openScreen('ScreenProvideInfoList', { gatewayKey: 'ssl', fromBusinessProfile: true })
  }
  return ['none', 'ekyc_completed', 'survey_completed'].includes(status)
    ? openScreen('ScreenDigitalSalesStart', { journey })
    : openScreen('ScreenPaymentServiceList', { isConfigure: false })
}
