import 'fake-indexeddb/auto'
import { expect, it, vi } from 'vitest'
import { playBackend } from '../../../../../tests/played_backend'
import { pageStack } from '../../../../app/page_stack'
import type { ScreenPage } from '../../../../app/screens'
import { DialogHelper } from '../../../../common/ui/dialogs/dialog_helper'
import { cachedCategories } from '../../data/cached_catalogue'
import { SubCategoryAddState } from '../category_add/sub_category_add_state'
import { CategoryDetailsState } from './category_details_state'

it('shows a new sub-category although the reply got lost', async () => {
  const backend = playBackend()
  const { records } = await cachedCategories.load(() => undefined)
  const details = new CategoryDetailsState(
    pageStack.push(() => null),
    records[0]!,
  )
  const adding = details.addSubCategory()
  const page = pageStack.top.value as ScreenPage<'SubCategoryAddView'>
  const { groupForm, save } = new SubCategoryAddState(page, String(records[0]!.id))
  groupForm.name.value = 'স্যান্ডেল'
  await backend.answer({ method: 'POST', path: 'pos/v1/categories/sub-category', isLost: true })
  await save()
  vi.spyOn(DialogHelper, 'ask').mockResolvedValue(true)
  page.onBack?.()
  await adding
  expect(details.subCategories.value.at(-1)?.name).toBe('স্যান্ডেল')
})
