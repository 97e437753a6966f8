import { useEffect } from 'preact/hooks'
import { PlatformConnection } from '../common/host/platform_connection'
import { ToastHost } from '../common/ui/toasts/toast_host'
import { closeModule } from '../platform/method_channel'
import { answerHostCalls } from './host_calls'
import { pageStack } from './page_stack'
import { PageStackView } from './page_stack_view'

/** The root: the page stack over an empty home page, with the toasts above everything. */
export function MyApp() {
  return (
    <>
      <PageStackView />
      <ToastHost />
    </>
  )
}

/** The page under all others. It is never popped: going back from it leaves the module. */
export function openHomePage() {
  pageStack.push(() => <MyHomePage />, { name: 'home', onBack: closeModule })
}

/** Nothing to see; from the moment it stands, the host can open screens on top of it. */
function MyHomePage() {
  useEffect(() => {
    answerHostCalls(new PlatformConnection())
  }, [])
  return null
}
