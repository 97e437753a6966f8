import { openScreen } from '../../app/open_screen'
import { type Handle, pageStack } from '../../app/page_stack'
import { Owner } from '../../common/host/owner'
import { PlatformConnection } from '../../common/host/platform_connection'
import { closeModule } from '../../platform/method_channel'
import { identityChecked, showFinished } from './finished_step/finished_step'
import { openInformation } from './gateway_details/gateway_ways'
import { type PaymentStatus, readPaymentStatus } from './payment_status'

/** The way into digital payments, and its first steps. Each step asks the host anew how far the merchant is. */
export class PaymentJourney {
  #status: PaymentStatus | undefined

  constructor(private readonly connection = new PlatformConnection()) {}

  /**
   * Opens the first page once the status is known, and ends when that page is left, whatever lies above it. Gives whether
   * there was one.
   */
  async start({ toBusinessProfile = false } = {}): Promise<boolean> {
    const status = await this.#askForStatus()
    if (!status) return false
    await openFirstPage(status, toBusinessProfile, this).result
    return true
  }

  /** Goes on where the merchant stands. */
  setUp = async (): Promise<void> => {
    const status = await this.#askForStatus()
    if (status?.status === 'none') await this.checkIdentity()
    else if (status) openScreen(status.status === 'ekyc_completed' ? 'SurveyView' : 'ScreenPgwSelectionList')
  }

  /** Only a check that has succeeded leads on; of any other outcome its own pages have told. */
  async checkIdentity(): Promise<void> {
    const outcome = await openScreen('EkycJourney').result
    if (outcome === 'SUCCESS') showFinished(identityChecked)
  }

  /** Whoever comes from the counter has not been asked about yet. */
  openInformation = async () => {
    const asking = pageStack.top.peek()
    this.#status ??= await this.#readStatus()
    if (pageStack.top.peek() === asking) openInformation(this.#status?.info_link)
  }

  /**
   * Without a status there is nothing to show: the module closes. Who has gone elsewhere before the host answers is
   * neither called back nor thrown out.
   */
  async #askForStatus(): Promise<PaymentStatus | undefined> {
    const [owner, asking] = [Owner.current, pageStack.top.peek()]
    const status = await this.#readStatus()
    if (owner.hasLeft || pageStack.top.peek() !== asking) return undefined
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
