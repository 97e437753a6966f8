import { openScreen } from '../../../app/open_screen'
import { usePage } from '../../../app/page_stack_view'
import type { ScreenArguments } from '../../../app/screens'
import { Button } from '../../../common/ui/buttons/button'
import { ButtonBar } from '../../../common/ui/buttons/button_bar'
import { TermsPage } from './terms_page'

/** Shows the gateway's terms, or the general terms if it has none. Agreeing opens the application. */
export function Terms({ url, gatewayKey }: ScreenArguments<'ScreenTermsAndConditions'>) {
  const page = usePage('ScreenTermsAndConditions')
  return (
    <TermsPage
      url={url || import.meta.env.VITE_TERMS_URL}
      footer={
        <ButtonBar>
          <Button text="রাজি না" look="outlined" onClick={() => page.close()} />
          <Button
            text="রাজি"
            onClick={() => openScreen('ScreenProvideInfoList', { gatewayKey, fromBusinessProfile: false })}
          />
        </ButtonBar>
      }
    />
  )
}
