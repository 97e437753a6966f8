import { h, render } from 'preact'
import './app/app.css'
import './app/dialog_frame.css'
import './app/fonts.css'
import './app/page.css'
import { App, openHomePage } from './app/app'
import { pageStack } from './app/page_stack'
import { FlavorConfiguration } from './common/api/configurations/flavor_configuration'
import { VersionConfig } from './common/api/configurations/version_config'
import { timeoutOf } from './common/api/send'
import { initFirebase } from './common/host/init_firebase'
import { PlatformConnection } from './common/host/platform_connection'
import { onBackKey } from './platform/back_key'
import { limitNativeHttp } from './platform/native_http'

limitNativeHttp(timeoutOf)
// The back key has to work before the host is asked anything, since the host may take long to answer.
openHomePage()
onBackKey(pageStack.back)
const connection = new PlatformConnection()
await FlavorConfiguration.configFlavor(connection)
initFirebase()
// Not awaited: only the host reads the stored version code.
void VersionConfig.configVersion(connection)
render(h(App, null), document.getElementById('app')!)
