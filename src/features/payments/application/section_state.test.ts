import type { VNode } from 'preact'
import { beforeEach, expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { pageStack } from '../../../app/page_stack'
import { ApiFailure } from '../../../common/api/api_failure'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { SectionRepository } from '../data/section_repository'
import { DocumentState } from './document_state'
import { DropDownState } from './drop_down_state'
import { TextFieldState } from './field_states'
import { type OpenedSection, type SectionResult, SectionState } from './section_state'

let backend: ReturnType<typeof playBackend>

beforeEach(() => {
  backend = playBackend()
  pageStack.remove(pageStack.entries.value)
})

async function open(section: OpenedSection) {
  const page = pageStack.push<SectionResult>(() => null)
  const state = new SectionState(page, section)
  await state.fields.load()
  const fields = state.fields.value.value ?? []
  const field = <Kind>(kind: abstract new (...given: never[]) => Kind, id: string) =>
    fields.find(other => other instanceof kind && (other as { item: { id: string } }).item.id === id) as Kind
  return { page, state, field }
}

const posts = async () => (await backend.requests()).filter(({ method }) => method === 'POST')

it('sends the latest answers only once, and the default answers first', async () => {
  const section = { gatewayKey: 'mtb', categoryCode: 'account', categoryId: 3 }
  const { state, field } = await open(section)
  const relation = field(DropDownState, 'nomineeRelation')
  const license = field(DropDownState, 'tradeLicenseExists')
  expect(relation.selected.value).toBe('Brother')
  await Promise.all([relation.load(), license.load()])
  expect(relation.selected.value).toBe('Sister')
  relation.pick('Mother')
  license.pick('হ্যাঁ')
  expect(license.selected.value).toBe('না')

  await state.save()
  expect(await posts()).toEqual([])
  field(TextFieldState, 'accountName').text.value = 'Rahima'
  void state.save()
  void state.save()
  await vi.waitFor(async () => expect(await posts()).toHaveLength(1))
  const [saved] = await posts()
  expect(saved!.query).toEqual({ key: 'mtb', category_code: '3' })
  expect(saved!.fields).toEqual([
    ['data', '{"tradeLicenseExists":"না","nomineeRelation":"Mother","accountName":"Rahima"}'],
  ])
})

it('uploads each picture for its own field, and continues only after the last upload', async () => {
  const section = { gatewayKey: 'ssl', categoryCode: 'documents', categoryId: 9 }
  const { state, field } = await open(section)
  const picture = (name: string) => ({ path: `/storage/${name}`, name, bytes: new Blob([name]) })
  vi.spyOn(PlatformConnection.prototype, 'selectImage')
    .mockResolvedValueOnce(picture('licence.png'))
    .mockResolvedValueOnce(picture('statement.png'))
    .mockResolvedValueOnce(picture('new licence.png'))
  const license = field(DocumentState, 'trade_license')
  const statement = field(DocumentState, 'bank_statement_email')
  for (const document of [license, statement, license]) {
    const { value: before } = document.picture
    void document.pick()
    await vi.waitFor(() => expect(document.picture.value).not.toBe(before))
  }
  await state.save()
  const uploads = (await posts()).map(({ fields, files, status }) => [fields[0]![1], files[0]!.size, status])
  expect(uploads.filter(([id]) => id === 'trade_license')).toEqual([
    ['trade_license', 11, 200],
    ['trade_license', 15, 200],
  ])
  expect(uploads).toContainEqual(['bank_statement_email', 13, 200])
  const top = pageStack.top.value!.children as VNode<{ name: string }>
  expect(top.props.name).toBe('ScreenProvideInfoList')
})

it('saves a section after its pictures are uploaded, and removes refused pictures', async () => {
  const { page, state, field } = await open({ gatewayKey: 'ssl', categoryCode: 'business', categoryId: 2 })
  field(TextFieldState, 'shop_name').text.value = 'Rahima Store'
  field(TextFieldState, 'email').text.value = 'rahima@mail.com'
  const photo = field(DocumentState, 'shop_photo')
  const pick = vi.spyOn(PlatformConnection.prototype, 'selectImage')
  pick.mockImplementation(async () => ({ path: '/shop.png', name: 'shop.png', bytes: new Blob(['shop']) }))
  let refuse = (_: Error) => {}
  const firstUpload = new Promise<void>((_, reject) => {
    refuse = reject
  })
  vi.spyOn(SectionRepository.prototype, 'uploadDocument')
    .mockReturnValueOnce(firstUpload)
    .mockRejectedValueOnce(new ApiFailure('Too dark'))
  for (const _ of ['the first', 'another before its answer']) {
    const { value: before } = photo.picture
    void photo.pick()
    await vi.waitFor(() => expect(photo.picture.value).not.toBe(before))
  }
  const saved = state.save()
  refuse(new ApiFailure('Too dark'))
  await saved
  expect([photo.picture.value, await posts()]).toEqual([undefined, []])
  pageStack.back()

  await photo.pick()
  void state.save()
  await vi.waitFor(async () => expect(await posts()).toHaveLength(2))
  expect((await posts()).map(({ fields }) => fields[0]![0])).toEqual(['document_id', 'data'])
  await vi.waitFor(() => expect(pageStack.top.value).not.toBe(page))
})

it('has the checklist below load again after the owner has continued from the documents', async () => {
  const { page, state } = await open({ gatewayKey: 'ssl', categoryCode: 'documents', categoryId: 9 })
  await state.save()
  pageStack.back()
  pageStack.back()
  expect(await page.result).toMatchObject({ goesOn: false })
})

it('has the checklist below load again after a save whose reply got lost', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { page, state, field } = await open({ gatewayKey: 'mtb', categoryCode: 'account', categoryId: 3 })
  field(TextFieldState, 'accountName').text.value = 'Rahima'
  await backend.answer({ method: 'POST', path: '*', isLost: true })
  await state.save()
  pageStack.back()
  pageStack.back()
  expect(await page.result).toMatchObject({ goesOn: false })
})
