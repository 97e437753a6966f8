import { beforeEach, expect, it } from 'vitest'
import { ApiFailure } from '../api/api_failure'
import { Constants } from '../formats/constants'
import { Loaded } from './loaded'
import { ToastUtils } from './toasts/toast_utils'

const page = { isOpen: true }
const toasts = () => ToastUtils.instance.toasts.value.map(({ message }) => message)

beforeEach(() => {
  page.isOpen = true
  ToastUtils.instance.toasts.value = []
})

it('drops an answer that a newer question or the end of the page has overtaken', async () => {
  const answers: ((answer: Promise<string>) => void)[] = []
  const loaded = new Loaded(page, () => new Promise<string>(resolve => answers.push(resolve)))
  const [first, second] = [loaded.load(), loaded.load()]
  answers[1]!(Promise.resolve('new'))
  await second
  answers[0]!(Promise.resolve('old'))
  await first
  expect(loaded.value.value).toBe('new')
  const third = loaded.load()
  page.isOpen = false
  answers[2]!(Promise.reject(new ApiFailure('too late')))
  await third
  expect([loaded.value.value, toasts()]).toEqual(['new', []])
})

it('keeps what it shows when a reload fails, and tells the failure once', async () => {
  const answers = [Promise.resolve('kept'), Promise.reject(new ApiFailure('refused'))]
  const loaded = new Loaded(page, () => answers.shift()!)
  await loaded.load()
  await loaded.load()
  expect([loaded.value.value, toasts()]).toEqual(['kept', ['refused']])
})

it('waits for a network without a word, and shows what the page puts in place of another failure', async () => {
  const failures = [new ApiFailure(Constants.internetError), new ApiFailure('refused')]
  const loaded = new Loaded(page, () => Promise.reject(failures.shift()), { onFailure: () => [] })
  await loaded.load()
  expect([loaded.value.value, loaded.progress.value]).toEqual([undefined, 'offline'])
  await loaded.load()
  expect([loaded.value.value, toasts()]).toEqual([[], []])
})

it('shows what the question brings before its answer, and keeps that after a failure', async () => {
  const loaded = new Loaded(
    page,
    show => {
      show('kept')
      return Promise.reject(new ApiFailure('refused'))
    },
    { onFailure: () => 'nothing kept' },
  )
  await loaded.load()
  expect(loaded.value.value).toBe('kept')
})
