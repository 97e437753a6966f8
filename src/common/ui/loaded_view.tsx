import type { ComponentChildren } from 'preact'
import { useEffect } from 'preact/hooks'
import type { Loaded } from './loaded'
import { LoadingWithInternetCheckView } from './page_states/loading_with_internet_check_view'
import { TryAgainView } from './page_states/try_again_view'

interface LoadedViewProps<Value> {
  of: Loaded<Value>
  /** Stands there until the answer does, also after a failure unless `failed` is given too. */
  placeholder?: ComponentChildren
  /** Takes the place of the offer to try again. */
  failed?: ComponentChildren
  children: (value: Value) => ComponentChildren
}

/** Asks when it first appears; then shows the answer, or offers another try. */
export function LoadedView<Value>({ of: loaded, placeholder, failed, children }: LoadedViewProps<Value>) {
  useEffect(() => {
    if (!loaded.isAsked) void loaded.load()
  }, [loaded])
  const value = loaded.value.value
  if (value !== undefined) return <>{children(value)}</>
  const hasFailed = loaded.progress.value === 'failed'
  if (hasFailed && failed !== undefined) return <>{failed}</>
  if (placeholder !== undefined) return <>{placeholder}</>
  if (hasFailed) return <TryAgainView onRetry={loaded.load} />
  return <LoadingWithInternetCheckView onRetry={loaded.load} />
}
