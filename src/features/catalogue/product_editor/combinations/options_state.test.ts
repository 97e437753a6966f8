import { expect, it, vi } from 'vitest'
import '../../../../../tests/played_phone'
import { pageStack } from '../../../../app/page_stack'
import { FormChoices } from '../form_choices'
import { type EnteredOptions, OptionsState } from './options_state'

const answer = async (button: unknown) => {
  pageStack.top.value!.close(button)
  await new Promise(resolve => setTimeout(resolve))
}

it.each([
  ['রং', 1, false],
  ['সাইজ', 0, true],
])(
  'reports changed options only if they differ in the end: %s removed and added again',
  async (name, index, isChanged) => {
    const page = pageStack.push<EnteredOptions>(() => null)
    const optionNames = ['সাইজ', 'রং']
    const state = new OptionsState(page, { optionNames, isPublished: false, offers: new FormChoices(page) })
    void state.remove(index)
    await answer(false)
    expect(state.options.value).toEqual(optionNames)
    void state.remove(index)
    await answer(true)
    state.entry.value = name
    void state.add()
    await answer(true)
    void state.goOn()
    await answer({ stock: 3 })
    expect(await page.result).toEqual({ combination: { stock: 3 }, hasOtherOptions: isChanged })
  },
)

it('adds an option that was typed but not added', async () => {
  const page = pageStack.push<EnteredOptions>(() => null)
  const state = new OptionsState(page, { optionNames: [], isPublished: false, offers: new FormChoices(page) })
  state.entry.value = 'রং'
  void state.goOn()
  await vi.waitFor(() => expect(pageStack.top.value).not.toBe(page))
  await answer({ stock: 3 })
  expect(state.options.value).toEqual(['রং'])
  expect(await page.result).toEqual({ combination: { stock: 3 }, hasOtherOptions: true })
})

it('stays on the page if the owner decides against the typed option', async () => {
  const page = pageStack.push<EnteredOptions>(() => null)
  const state = new OptionsState(page, {
    optionNames: ['M'],
    isPublished: false,
    offers: new FormChoices(page),
  })
  state.entry.value = 'L'
  void state.goOn()
  await answer(false)
  expect([pageStack.top.value, state.options.value]).toEqual([page, ['M']])
})
