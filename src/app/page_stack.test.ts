import { describe, expect, it, vi } from 'vitest'
import { PageStack } from './page_stack'

describe('PageStack', () => {
  it('resolves the result with the value of the first close only', async () => {
    const stack = new PageStack()
    const page = stack.push<string>(() => null)
    page.close('chosen')
    page.close('again')
    expect(await page.result).toBe('chosen')
    expect(page.isOpen).toBe(false)
  })

  it('closes only the entry of the handle, even if another one is on top', () => {
    const stack = new PageStack()
    const form = stack.push(() => null)
    const progress = stack.openDialog(() => null)
    const question = stack.openDialog(() => null)
    progress.close()
    progress.close()
    expect([form.isOpen, question.isOpen]).toEqual([true, true])
  })

  it('lets only the top entry handle the back key', () => {
    const stack = new PageStack()
    const home = vi.fn()
    stack.push(() => null, { name: 'home', onBack: home })
    const page = stack.push(() => null)
    const guarded = stack.openDialog(() => null, { back: 'ignored' })
    stack.back()
    expect([guarded.isOpen, page.isOpen]).toEqual([true, true])
    guarded.close()
    stack.back()
    expect(page.isOpen).toBe(false)
    expect(home).not.toHaveBeenCalled()
    stack.back()
    stack.back()
    expect(home).toHaveBeenCalledTimes(2)
  })

  it('closes the pages above a screen from top to bottom, and notifies only that screen', async () => {
    const stack = new PageStack()
    const landing = stack.push(() => null, { name: 'PosLandingView' })
    const uncovered = vi.fn()
    landing.onUncovered(uncovered)
    const order: string[] = []
    const cart = stack.push(() => null)
    cart.onUncovered(() => order.push('cart uncovered'))
    const payment = stack.push(() => null)
    void cart.result.then(() => order.push('cart'))
    void payment.result.then(() => order.push('payment'))
    expect(stack.popTo('PosOrderDetails')).toBe(false)
    expect(stack.popTo('PosLandingView')).toBe(true)
    await payment.result
    await cart.result
    expect(order).toEqual(['payment', 'cart'])
    expect(uncovered).toHaveBeenCalledTimes(1)
  })

  it('closes the given number of entries, but never the lowest page', () => {
    const stack = new PageStack()
    const home = stack.push(() => null)
    const list = stack.push(() => null)
    const form = stack.push(() => null)
    const above = stack.openDialog(() => null)
    stack.leave(form, 1)
    expect(stack.entries.value).toEqual([home, list, above])
    stack.leave(list, 2)
    expect(stack.entries.value).toEqual([home, above])
  })
})
