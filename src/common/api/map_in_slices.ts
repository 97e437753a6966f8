import { breathe } from '../../platform/breathe'

/** Milliseconds of work between two breaths: on a slow phone the page still feels quick. */
const slice = 10

/** `map` for long lists: the page stays quick meanwhile. */
export async function mapInSlices<Item, Result>(
  items: readonly Item[],
  work: (item: Item) => Result,
): Promise<Result[]> {
  const results: Result[] = []
  let end = performance.now() + slice
  for (const item of items) {
    if (performance.now() > end) {
      await breathe()
      end = performance.now() + slice
    }
    results.push(work(item))
  }
  return results
}
