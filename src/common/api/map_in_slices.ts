import { yieldToBrowser } from '../../platform/main_thread'

/** Milliseconds of work between two pauses. The page still feels quick on a slow phone. */
const slice = 10

/** Works like `map`, with pauses in which the page can react to taps. For long lists. */
export async function mapInSlices<Item, Result>(
  items: readonly Item[],
  work: (item: Item) => Result,
): Promise<Result[]> {
  const results: Result[] = []
  let end = performance.now() + slice
  for (const item of items) {
    if (performance.now() > end) {
      await yieldToBrowser()
      end = performance.now() + slice
    }
    results.push(work(item))
  }
  return results
}
