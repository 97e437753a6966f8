import { openScreen } from '../../../app/open_screen'
import type { ScreenArguments } from '../../../app/screens'
import { ColorUtils } from '../../../common/ui/colors'
import type { WarningViewModel } from '../../../common/ui/notices/warning_view'
import { goToConfigure } from './gateway_ways'

/** A gateway that is not in use yet. What can be done follows the merchant's application. */
export class OfferedGatewayState {
  /** Only in this very spelling does it lead on to the credentials. */
  readonly isVerified: boolean
  readonly canGoOn: boolean
  /** For who has an account there already. */
  readonly canConfigure: boolean
  readonly disclaimer: WarningViewModel | undefined

  constructor(private readonly given: ScreenArguments<'MerchantDetailsView'>) {
    const { status, mor_status_wise_disclaimer, disclaimer_message } = given.details
    const stage = status?.toLowerCase() ?? ''
    const look = disclaimerLooks.find(({ stages }) => stages.includes(stage))
    const message = mor_status_wise_disclaimer ?? disclaimer_message
    this.isVerified = status === 'verified'
    this.canGoOn = !['processing', 'pending', 'completed'].includes(stage)
    this.canConfigure = !this.isVerified && given.type === 'pgw'
    this.disclaimer = look && message ? { ...look, message } : undefined
  }

  goOn = () => {
    if (this.isVerified) goToConfigure(this.given.details)
    else
      openScreen('ScreenProvideInfoList', { gatewayKey: this.given.gatewayKey, fromBusinessProfile: false })
  }
}

const disclaimerLooks = [
  {
    stages: ['processing', 'pending'],
    icon: 'assets/images/pos/info.svg',
    textColor: ColorUtils.blue_218492,
    backgroundColor: ColorUtils.blue_EEF6F9,
    borderColor: ColorUtils.blue_21C1F3,
  },
  {
    stages: ['rejected', 'cancelled'],
    icon: 'assets/images/paymentsystem/warning_red.svg',
    textColor: ColorUtils.red_DC3044,
    backgroundColor: ColorUtils.red_FEF6F5,
    borderColor: ColorUtils.red_DC3044,
  },
  {
    stages: ['verified', 'completed'],
    icon: 'assets/images/paymentsystem/verified.svg',
    textColor: ColorUtils.primary,
    backgroundColor: ColorUtils.green_F6FBF6,
    borderColor: ColorUtils.primary,
  },
]
