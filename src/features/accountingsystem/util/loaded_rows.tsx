import type { ComponentChildren } from 'preact'
import { useEffect } from 'preact/hooks'
import { ListShimmer, type ShimmerType } from '../../../common/ui/list_shimmer'
import type { Loaded } from '../../../common/ui/loaded'

interface LoadedRowsProps<Value> {
  of: Loaded<Value>
  type: ShimmerType
  count?: number
  children: (value: Value) => ComponentChildren
}

/** Asks when it first appears, and shows rows in outline until there is an answer. */
export function LoadedRows<Value>({ of: loaded, type, count, children }: LoadedRowsProps<Value>) {
  useEffect(() => {
    if (!loaded.isAsked) void loaded.load()
  }, [loaded])
  const value = loaded.value.value
  return value === undefined ? <ListShimmer type={type} count={count} /> : children(value)
}
