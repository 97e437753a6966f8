import { readdirSync, readFileSync } from 'node:fs'
import { expect, it } from 'vitest'
import { animationAt } from './animation'
import { firstPictures } from './first_pictures'
import { otherPictures } from './other_pictures'

it('has a file for every picture path in the code', () => {
  const root = new URL('..', import.meta.url)
  const files = readdirSync(root, { recursive: true, encoding: 'utf8' }).filter(file => /\.tsx?$/.test(file))
  const named = files.flatMap(file =>
    [...readFileSync(new URL(file, root), 'utf8').matchAll(/['"`](assets\/[\w/]+\.\w+)['"`]/g)].map(
      m => m[1]!,
    ),
  )
  const missing = named.filter(path =>
    path.endsWith('.json') ? !animationAt(path) : !(path in firstPictures || path in otherPictures),
  )
  expect(missing).toEqual([])
})
