import { useEffect, useState } from 'preact/hooks'
import { network } from '../../api/network'
import { ConnectionWatch } from './connection_watch'
import { LoadingView } from './loading_view'
import { NoInternetView } from './no_internet_view'

/** Shows the loading animation, or a message with a retry button if there is no network. */
export function LoadingWithInternetCheckView({ onRetry }: { onRetry: () => void }) {
  const [watch] = useState(() => new ConnectionWatch(network))
  useEffect(() => {
    void watch.check()
    return () => watch.dispose()
  }, [watch])
  return watch.isConnected.value ? (
    <LoadingView />
  ) : (
    <NoInternetView onRetry={() => void watch.retry(onRetry)} />
  )
}
