import { useEffect } from 'preact/hooks'
import { PlatformConnection } from '../common/host/platform_connection'
import { ToastHost } from '../common/ui/toasts/toast_host'
import { closeModule } from '../platform/method_channel'
import { answerHostCalls } from './host_calls'
import { pageStack } from './page_stack'
import { PageStackView } from './page_stack_view'

/** Shows the whole module: the page stack, with the toasts above it. */
export function App() {
  return (
    <>
      <PageStackView />
      <ToastHost />
    </>
  )
}

/** Opens the page below all others. It always stays open: going back from it closes the module. */
export function openHomePage() {
  pageStack.push(() => <HomePage />, { name: 'home', onBack: closeModule })
}

/**
 * Shows an empty page. Once it is mounted, the module handles the host's calls, which open screens above it.
 */
function HomePage() {
  useEffect(() => {
    void answerHostCalls(new PlatformConnection())
  }, [])
  return null
}
