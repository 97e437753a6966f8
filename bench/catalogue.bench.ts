import type { Frame } from '@playwright/test'
import { makeToken } from '../sandbox/token'
import { expect, test } from './compare'
import { openParts } from './parts'

const products = 10_000

test('measures storing the first catalogue and opening it again', async ({ backend, compare }) => {
  await backend.reset({ products })
  await compare(
    { 'read and store 10,000 products': 2, 'open them after a restart': 1.5 },

    async page => {
      await page.goto('/')
      const first = await openParts(page)
      await receiveReply(first)
      return async () => {
        const stored = await first.evaluate(async () => {
          const began = performance.now()
          await window.parts.fetchCatalogue()
          return performance.now() - began
        })
        await page.evaluate(() => window.host.leave())
        const [count, opened] = await (await openParts(page)).evaluate(async () => {
          const began = performance.now()
          return [await window.parts.openCatalogue(), performance.now() - began] as const
        })
        expect(count).toBe(products)
        return { 'read and store 10,000 products': stored, 'open them after a restart': opened }
      }
    },

    async page => {
      await page.goto('/pictures/shop.png')
      await receiveReply(page.mainFrame())
      return async () => {
        const stored = await page.evaluate(storeByHand)
        await page.reload()
        const [count, opened] = await page.evaluate(openByHand)
        expect(count).toBe(products)
        return { 'read and store 10,000 products': stored, 'open them after a restart': opened }
      }
    },
  )
})

/** Downloads the reply before the clock starts, so that neither the network nor the back-end is timed. */
async function receiveReply(frame: Frame) {
  await frame.evaluate(
    async ({ limit, token }) => {
      const headers = { authorization: `Bearer ${token}` }
      const reply = await fetch(`/api/prod/pos/v1/products?limit=${limit}`, { headers })
      const bytes = await reply.arrayBuffer()
      window.fetch = async () => new Response(bytes)
    },
    { limit: products, token: makeToken(3600) },
  )
}

/** Parses the reply and stores its products in blocks of 100. Returns the time in milliseconds. */
async function storeByHand(): Promise<number> {
  const database = await new Promise<IDBDatabase>(resolve => {
    const opening = indexedDB.open('baseline')
    opening.onupgradeneeded = () => opening.result.createObjectStore('products')
    opening.onsuccess = () => resolve(opening.result)
  })
  const began = performance.now()
  const { data } = await (await fetch('')).json()
  const transaction = database.transaction('products', 'readwrite')
  const store = transaction.objectStore('products')
  for (let at = 0; at < data.products.length; at += 100) {
    const written = store.put(data.products.slice(at, at + 100), at)
    await new Promise(resolve => {
      written.onsuccess = resolve
    })
  }
  await new Promise(resolve => {
    transaction.oncomplete = resolve
  })
  return performance.now() - began
}

async function openByHand(): Promise<[count: number, time: number]> {
  const began = performance.now()
  const database = await new Promise<IDBDatabase>(resolve => {
    const opening = indexedDB.open('baseline')
    opening.onsuccess = () => resolve(opening.result)
  })
  const blocks = database.transaction('products').objectStore('products').openCursor()
  const products: object[] = []
  await new Promise<void>(resolve => {
    blocks.onsuccess = () => {
      if (!blocks.result) return resolve()
      products.push(...blocks.result.value)
      blocks.result.continue()
    }
  })
  return [products.length, performance.now() - began]
}
