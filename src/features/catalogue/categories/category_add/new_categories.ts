import { isSameText } from '../../../../common/api/is_same_text'
import { cachedCategories } from '../../data/cached_catalogue'
import type { Category, SubCategory } from '../../data/category'

/** Finds categories and sub-categories added since a form was opened, even if the reply got lost. */
export class NewCategories {
  readonly #before = cachedCategories.read()

  async find<Group extends Category | SubCategory>(
    name: string,
    groupsIn: (categories: readonly Category[]) => readonly Group[],
  ): Promise<Group | undefined> {
    const known = new Set(groupsIn((await this.#before)?.records ?? []).map(({ id }) => id))
    const { records } = await cachedCategories.load(() => undefined)
    return groupsIn(records).find(group => isSameText(group.name, name) && !known.has(group.id))
  }
}
