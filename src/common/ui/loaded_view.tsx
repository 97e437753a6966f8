import type { ComponentChildren } from 'preact'
import { useEffect } from 'preact/hooks'
import type { Loaded } from './loaded'
import { LoadingWithInternetCheckView } from './page_states/loading_with_internet_check_view'
import { NoInternetView } from './page_states/no_internet_view'
import { TryAgainView } from './page_states/try_again_view'

interface LoadedViewProps<Value> {
  of: Loaded<Value>
  /** Shown until the first reply. Null shows nothing. */
  placeholder?: ComponentChildren
  children: (value: Value) => ComponentChildren
}

/** Loads the value when first shown, then shows it. After a failure, offers a retry. */
export function LoadedView<Value>({
  of: loaded,
  placeholder = <LoadingWithInternetCheckView onRetry={loaded.load} />,
  children,
}: LoadedViewProps<Value>) {
  useEffect(loaded.loadIfMissing, [loaded])
  const value = loaded.shown
  if (value !== undefined) return <>{children(value)}</>
  const progress = loaded.progress.value
  if (progress === 'waiting') return <>{placeholder}</>
  return progress === 'offline' ? (
    <NoInternetView onRetry={loaded.load} />
  ) : (
    <TryAgainView onRetry={loaded.load} />
  )
}
