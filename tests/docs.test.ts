import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { expect, it } from 'vitest'

const pages = ['README.md', ...readdirSync('docs').map(name => join('docs', name))]

it.each(pages)('%s names only files that are there', page => {
  const text = readFileSync(page, 'utf8')
  const inCode = [...text.matchAll(/`((?:src|sandbox|tests|bench)\/[\w/.]+)`/g)].map(([, path]) => path!)
  const links = [...text.matchAll(/\]\(([\w/.]+)\)/g)].map(([, path]) => join(dirname(page), path!))
  expect([...inCode, ...links].filter(path => !existsSync(path))).toEqual([])
})
