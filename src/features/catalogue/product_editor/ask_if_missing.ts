import type { Loaded } from '../../../common/ui/loaded'

/** Asks for a list that nobody has asked for yet, or that didn't come. */
export function askIfMissing(list: Loaded<unknown>) {
  const hasFailed = ['failed', 'offline'].includes(list.progress.peek())
  if (!list.isAsked || hasFailed) void list.load()
}
