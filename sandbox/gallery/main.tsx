import { render } from 'preact'
import '../../src/app/app.css'
import '../../src/app/dialog_frame.css'
import '../../src/app/fonts.css'
import '../../src/app/page.css'
import { pageStack } from '../../src/app/page_stack'
import { PageStackView } from '../../src/app/page_stack_view'
import { FlavorConfiguration } from '../../src/common/api/configurations/flavor_configuration'
import { HostToken } from '../../src/common/api/host_token'
import { PlatformConnection } from '../../src/common/host/platform_connection'
import { ToastHost } from '../../src/common/ui/toasts/toast_host'
import { onBackKey } from '../../src/platform/back_key'
import { closeModule } from '../../src/platform/method_channel'
import { Gallery } from './gallery'

// Components that send requests need the flavor and the token.
await Promise.all([FlavorConfiguration.configFlavor(new PlatformConnection()), HostToken.get()])
onBackKey(pageStack.back)
pageStack.push(() => <Gallery />, { onBack: closeModule })
render(
  <>
    <PageStackView />
    <ToastHost />
  </>,
  document.getElementById('app')!,
)
