import { expect, it } from 'vitest'
import { EventBus } from './event_bus'
import { CartChangeEvent, CartResetEvent } from './reload_events'

it('calls a listener after `fire` has returned, if it was added before and not removed since', async () => {
  const bus = new EventBus()
  const heard: string[] = []
  bus.fire(new CartResetEvent())
  const stop = bus.on(CartResetEvent, () => heard.push('left'))
  bus.on(CartResetEvent, () => heard.push('reset'))
  bus.on(CartChangeEvent, () => heard.push('change'))

  bus.fire(new CartResetEvent())
  bus.fire(new CartChangeEvent())
  bus.fire(new CartResetEvent())
  stop()
  bus.on(CartResetEvent, () => heard.push('late'))
  expect(heard).toEqual([])

  await Promise.resolve()
  expect(heard).toEqual(['reset', 'change', 'reset'])
})
