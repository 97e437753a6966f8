import type { VNode } from 'preact'
import { expect, it, vi } from 'vitest'
import '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { ApiFailure } from '../../../common/api/api_failure'
import { ApplicationRepository, type Checklist, type SectionProgress } from '../data/application_repository'
import { ChecklistState, isComplete } from './checklist_state'

const section = (category_code: string, en: number): SectionProgress => ({
  category_code,
  categoryId: 1,
  title: category_code,
  completion_percentage: { en, bn: String(en) },
})
const checklist = (can_apply: number, ...categories: SectionProgress[]): Checklist => ({
  categories,
  can_apply,
  overall_completion: undefined,
  message: undefined,
})

/** The codes of the open sections, the lowest page first. */
const openSections = () =>
  pageStack.entries.value.flatMap(
    ({ children }) =>
      (children as VNode<{ given?: { categoryCode: string } }>)?.props?.given?.categoryCode ?? [],
  )

const load = vi.spyOn(ApplicationRepository.prototype, 'getChecklist')
const saved = { goesOn: true, uploads: Promise.resolve() }

it('opens the next incomplete section by itself, but never over one that the owner has opened', async () => {
  const state = new ChecklistState(
    pageStack.push(() => null),
    'ssl',
  )
  load.mockResolvedValueOnce(checklist(0, section('shop', 100), section('owner', 40), section('bank', 0)))
  await state.checklist.load()
  expect(openSections()).toEqual(['owner'])

  load.mockResolvedValueOnce(checklist(0, section('shop', 100), section('owner', 100), section('bank', 0)))
  pageStack.top.value!.close(saved)
  await vi.waitFor(() => expect(openSections()).toEqual(['bank']))
  pageStack.top.value!.close()
  await Promise.resolve()
  expect(load).toHaveBeenCalledTimes(2)

  void state.open(section('shop', 100))
  load.mockResolvedValueOnce(checklist(1, section('bank', 0)))
  await state.checklist.load()
  expect(openSections()).toEqual(['shop'])
  load.mockResolvedValueOnce(checklist(0))
  await state.checklist.load()
  expect(state.canApply.value).toBe(true)
})

it.each([
  ['by its code', 'ssl', 'papers', section('papers', 50), section('bank', 0)],
  ['by its id', 'mtb', '1', section('', 50), { ...section('', 0), categoryId: 2 }],
])('opens a section %s only once by itself, then the next one', async (_, key, lastSection, last, next) => {
  const state = new ChecklistState(
    pageStack.push(() => null),
    key,
    lastSection,
  )
  load.mockResolvedValueOnce(checklist(0, last))
  const before = openSections()
  await state.checklist.load()
  expect(openSections()).toEqual(before)
  load.mockResolvedValueOnce(checklist(0, last, next))
  await state.checklist.load()
  expect(openSections()).toEqual([...before, next.category_code])
  pageStack.top.value!.close()
})

it('updates the list after the owner leaves a section, but opens no other until one is saved', async () => {
  const state = new ChecklistState(
    pageStack.push(() => null),
    'ssl',
  )
  load.mockImplementation(async () => checklist(0, section('papers', 50), section('bank', 0)))
  void state.open(section('papers', 0))
  pageStack.top.value!.close({ goesOn: false, uploads: Promise.reject(new ApiFailure('Too dark')) })
  await vi.waitFor(() => expect(state.checklist.value.value?.categories[0]).toEqual(section('papers', 50)))
  expect(pageStack.top.value!.dialog.label).toBe('সফল হয় নি।')
  pageStack.back()

  void state.open(section('bank', 0))
  pageStack.top.value!.close(saved)
  await vi.waitFor(() => expect(openSections()).toContain('papers'))
})

it('shows the identity check as complete when the owner returns from the pages after it', async () => {
  const state = new ChecklistState(
    pageStack.push(() => null),
    'ssl',
  )
  load.mockResolvedValueOnce(checklist(0, section('nid_selfie', 0), section('bank', 0)))
  await state.checklist.load()
  const [sections, check] = [openSections(), pageStack.top.value!]
  check.close('SUCCESS')
  await vi.waitFor(() => expect(pageStack.top.value!.name).toBe('ScreenApplicationCompletion'))
  // The back key doesn't return to the finished step, even before the view has loaded.
  pageStack.back()
  expect(pageStack.top.value!.name).toBe('ScreenApplicationCompletion')
  load.mockResolvedValueOnce(checklist(0, section('nid_selfie', 100), section('bank', 0)))
  pageStack.top.value!.close()
  await vi.waitFor(() => expect(isComplete(state.checklist.value.value!.categories[0]!)).toBe(true))
  expect(openSections()).toEqual(sections)
})
