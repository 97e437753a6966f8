import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import type { ScreenArguments } from '../../../app/screens'
import type { NoticeBoxProps } from '../../../common/ui/notices/notice_box'
import { openCredentials } from './gateway_links'

/**
 * The state of the page with a gateway that isn't activated yet. The status of the owner's application
 * decides what can be done.
 */
export class OfferedGatewayState {
  /** True only for "verified" in lower case. The main button then opens the credentials. */
  readonly isVerified: boolean
  readonly canGoOn: boolean
  /** True if owners who already have an account at the gateway can enter its credentials. */
  readonly canConfigure: boolean
  readonly disclaimer: NoticeBoxProps | undefined

  constructor(
    private readonly page: Handle,
    private readonly given: ScreenArguments<'MerchantDetailsView'>,
  ) {
    const { status, mor_status_wise_disclaimer, disclaimer_message } = given.details
    const stage = status?.toLowerCase() ?? ''
    const found = disclaimerLooks.find(({ stages }) => stages.includes(stage))
    const message = mor_status_wise_disclaimer ?? disclaimer_message
    this.isVerified = status === 'verified'
    this.canGoOn = !['processing', 'pending', 'completed'].includes(stage)
    this.canConfigure = !this.isVerified && given.type === 'pgw'
    this.disclaimer = found && message ? { icon: found.icon, look: found.look, message } : undefined
  }

  configure = () => openCredentials(this.page, this.given.details)

  goOn = () => {
    if (this.isVerified) void this.configure()
    else
      openScreen('ScreenProvideInfoList', { gatewayKey: this.given.gatewayKey, fromBusinessProfile: false })
  }
}

const disclaimerLooks: readonly (Omit<NoticeBoxProps, 'message'> & { stages: readonly string[] })[] = [
  {
    stages: ['processing', 'pending'],
    icon: 'assets/images/pos/info.svg',
    look: 'news',
  },
  {
    stages: ['rejected', 'cancelled'],
    icon: 'assets/images/paymentsystem/warning_red.svg',
    look: 'refusal',
  },
  {
    stages: ['verified', 'completed'],
    icon: 'assets/images/paymentsystem/verified.svg',
    look: 'success',
  },
]
