import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import type { ScreenArguments } from '../../../app/screens'
import type { NoticeBoxProps } from '../../../common/ui/notices/notice_box'
import { openCredentials } from './gateway_ways'

/** A gateway that is not in use yet. What can be done follows the merchant's application. */
export class OfferedGatewayState {
  /** Only in this very spelling does it lead on to the credentials. */
  readonly isVerified: boolean
  readonly canGoOn: boolean
  /** For who has an account there already. */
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
