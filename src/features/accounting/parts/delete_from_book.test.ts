import { expect, it, vi } from 'vitest'
import type { PreparedAnswer } from '../../../../sandbox/backend/prepared_answers'
import { playBackend } from '../../../../tests/played_backend'
import '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { EntryRepository } from '../data/entry_repository'
import { EntryDetailsState } from '../entry_details/entry_details_state'

it.each<[string, Omit<PreparedAnswer, 'path'> | undefined, isOpen: boolean, isStored: boolean]>([
  ['succeeded', undefined, false, false],
  ['got no reply', { isLost: true }, false, false],
  ['was refused', { body: { code: 403, message: 'Closed' } }, true, true],
])(
  'closes the page after a deletion, unless it was refused: the deletion %s',
  async (_, answer, isOpen, isStored) => {
    vi.spyOn(console, 'error').mockReturnValue()
    const backend = playBackend()
    const everything = { start_date: '', end_date: '', source_type: '' } as const
    const ids = async () => (await new EntryRepository().getEntries(everything)).items.map(({ id }) => id)
    const [, id] = await ids()
    const page = pageStack.push(() => null)
    const deleting = new EntryDetailsState(page, id!).delete()
    if (answer) await backend.answer({ ...answer, method: 'DELETE', path: '*' })
    pageStack.top.value?.close(true)
    await vi.waitFor(() => expect(pageStack.top.value?.dialog.class).toBe('utility-dialog'))
    pageStack.back()
    await deleting
    expect([page.isOpen, (await ids()).includes(id)]).toEqual([isOpen, isStored])
  },
)
