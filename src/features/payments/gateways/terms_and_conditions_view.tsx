import { openScreen } from '../../../app/open_screen'
import { usePage } from '../../../app/page_stack_view'
import type { ScreenArguments } from '../../../app/screens'
import { CustomDualButtonBottomSheet } from '../../../common/ui/buttons/bottom_sheet_buttons'
import { CommonWebView } from '../../../common/ui/page_states/common_web_view'

/** The gateway's terms, or those of the product where it has none. Who agrees goes on with his application. */
export function Terms({ url, gatewayKey }: ScreenArguments<'ScreenTermsAndConditions'>) {
  const page = usePage('ScreenTermsAndConditions')
  return (
    <CommonWebView
      url={url || import.meta.env.VITE_TERMS_URL}
      footer={
        <CustomDualButtonBottomSheet
          leftText="রাজি না"
          rightText="রাজি"
          onLeft={() => page.close()}
          onRight={() => openScreen('ScreenProvideInfoList', { gatewayKey, fromBusinessProfile: false })}
        />
      }
    />
  )
}
